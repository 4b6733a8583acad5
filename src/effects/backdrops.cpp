#include "effects/backdrops.h"

#include "art/filters.h"
#include "art/scenery.h"
#include "art/sky.h"
#include "effects/chrome.h"
#include "framework/room_names.h"
#include "runtime/canvas.h"
#include "runtime/game.h"
#include "runtime/room.h"

// ---- Skies: fixed to the screen, and still but for their suns

class Sky : public Instance {
public:
    explicit Sky(const WorldLook& look, const Sprite* sun = nullptr, Point sun_place = {})
        : picture(draw_sky(look)), sun_place(sun_place) {
        if (in_chrome()) picture = monochrome(picture);
        sprite = as_the_room_has_it(sun);
        animation_speed = 0.1;
    }
    void draw(Canvas& canvas) override {
        canvas.stretched(picture, canvas.view());
        if (sprite) canvas.sprite(*sprite, frame, canvas.left + sun_place.x, canvas.top + sun_place.y);
    }

private:
    Picture picture;
    const Point sun_place;
};

// In Zadave Vazu it gets later from room to room. Elsewhere its moon stands where everybody remembers it.
static double hour() {
    constexpr std::string_view evening[] = {
        roomLevel_1_fixed,  roomLevel2_1_fixed, roomLevel3_1_fixed, roomLevel4_1_fixed,  roomLevel5_1_fixed,
        roomLevel6_1_fixed, roomLevel7_1_fixed, roomCheckPoint_1,   roomLevel10_1_fixed, roomRichesReef_run};
    auto now = std::find(std::begin(evening), std::end(evening), room.name);
    return now == std::end(evening) ? 0.75 : double(now - evening) / double(std::size(evening) - 1);
}

#define SKY(name, ...)               \
    class name : public Sky {        \
    public:                          \
        name() : Sky(__VA_ARGS__) {} \
    };                               \
    OBJECT(name, Instance).depth(1000)

SKY(objSky_RR, zadave_vazu_at(hour()));
SKY(objSky_DD, zevarure_dizovi, &sprDDSun, {264, 62});
SKY(objSky_Ice, vuzezerid);
SKY(objSky_Water, water_world);
SKY(objSky_PP, ruzu_zadororo, &sprStonersun, {92, 66});
SKY(objSky_CTH, vadiro_da_rovire);
SKY(objSky_Sub, zurodi_vozaz);
SKY(objSky_Trial, trial);
SKY(objSky_Trial_blue, trial_yes);

// ---- Layers

BackdropLayer::BackdropLayer(const Kind& kind)
    : image(as_the_room_has_it(&kind.picture)), x_follow(kind.share), previous_xview(view.x), top(kind.top) {
    speed_x = kind.drift;
    animation_speed = kind.pace;
    if (kind.pace > 0) sprite = image;
}

void BackdropLayer::end_step() {
    x += (view.x - previous_xview) * x_follow + x_speed;
    previous_xview = view.x;
}

void BackdropLayer::draw(Canvas& canvas) {
    // It goes by the view as it is drawn, on whole pixels, or it would tremble against the ground.
    double drawn_x = x + (canvas.left - previous_xview) * x_follow;
    canvas.tiled(image->frame(frame), drawn_x, top, {.opacity = opacity, .tint = tint});
}

#define LAYER_LIKE(parent, name, ...)   \
    class name : public parent {        \
    public:                             \
        name() : parent(__VA_ARGS__) {} \
    };                                  \
    OBJECT(name, Instance).depth(500)
#define LAYER(name, ...) LAYER_LIKE(BackdropLayer, name, Kind{__VA_ARGS__})

// Zadave Vazu
LAYER(objParallaxLayer_RRFar, background133_far, 0.5, 0);
LAYER(objParallaxLayer_RRMiddle, background133_middle, 0.3, 0);
LAYER(objParallaxLayer_RRMain, background133, 0.1, 0);
LAYER(objParallaxLayer_RRRClouds, background281, 0.1, 5);
LAYER(objParallaxLayer_RRRClouds2, background282, 0.1, 310);
LAYER(objParallaxLayer_RRRClouds3, background282, 0.1, 250);

// Zevarure Dizovi
LAYER(objParallaxLayer_DD1, background169, 0.3, 140);
LAYER(objParallaxLayer_DD2, background170, 0.2, 140);
LAYER(objParallaxLayer_DD3, background171, 0.1, 138);
LAYER(objParallaxLayer_DD4, backgrounddiscloud, 0.3, 138);
LAYER(objCellar, sprCellar, 0.2, 0);

// Vuzezerid
LAYER(objParallax_Ice_1, background173, 0.3, 140);
LAYER(objParallax_Ice_2, background177, 0.2, 140);
LAYER(objParallax_Ice_3, background174, 0.1, 125);
LAYER(objParallax_Ice_4_miniice, background178, 0.05, 120);
LAYER(objParallax_Ice_5_clouds, background179, 0.4, 55, 0.3);
LAYER(objParallax_Ice_5_clouds2, background180, 0.4, 85, 0.2);
LAYER(objParallax_Ice_5_clouds3, background182, 0.4, 105, 0.1);
LAYER(objParallax_Ice_5_clouds4, background183, 0.4, 10, 0.4);
LAYER(objParallax_Ice_Palace, background186, 0.4, 125);
LAYER(objParallaxLayer_IceBed, background130, 0.3, 161);
LAYER(objParallaxLayer_IceBed_2, background130, 0.2, 138);
LAYER(objTomb, sprTomb, 0.2, 0);

// The water world
LAYER(objTown_far, sprTown_far, 0.5, 0);
LAYER(objTown_near, sprTown_near, 0.2, 0);
LAYER(objLightShafts, sprLightShafts, 0.7, 0, 0, 0.05);

// Ruzu Zadororo, and the same when the sugar has turned
LAYER(objParallaxLayer_PP, backpp2_white, 0.6, 140);
LAYER(objParallaxLayer_PP2, backpp3_white, 0.5, 140);
LAYER(objParallaxLayer_PP3, backpp4_white, 0.4, 138);
LAYER(objParallaxLayer_PP4, backpp1_white, 0.7, 140);
LAYER(objParallaxLayer_PP_green, backpp_green2, 0.6, 140);
LAYER(objParallaxLayer_PP2_green, backpp_green3, 0.5, 140);
LAYER(objParallaxLayer_PP3_green, backpp_green4, 0.4, 138);
LAYER(objParallaxLayer_PP4_green, backpp_green1, 0.3, 140);

// Vadiro da Rovire
LAYER(objParallaxLayer_CTH_MainBG, cloudtest, 0.05, 315);
LAYER(objParallaxLayer_CTH_Clouds1, background316, 0, 224, -0.7);
LAYER(objParallaxLayer_CTH_Clouds2, background319, 0.3, 224);
LAYER(objParallaxLayer_CTH_Clouds3, background321, 0.3, 224);
LAYER(objParallaxLayer_CTH_Clouds4, background323, 0.2, 224);
LAYER(objParallaxLayer_CTH_Clouds5, background326, 0.2, 224);
LAYER(objParallaxLayer_CTH_Clouds6, background328, 0.2, 224);
LAYER(objParallaxLayer_CTH_Botclouds, background317, 0, 224, -0.8).depth(-9999999999);  // in front of everything
LAYER(objParallaxLayer_CTH_Botclouds2, background324, 0.3, 224);
LAYER(objParallaxLayer_CTH_Botclouds3, background329, 0.3, 224);

// The prison, and the beach in his head
LAYER(objPrisonWall, sprPrisonWall, 0.2, 0);
LAYER(objPrisonPipes, sprPrisonPipes, 0.1, 0);
LAYER(objSubSea, sprSubSea, 0.7, 0);

// Trials, fights and dreams
LAYER(object1304, background155, 0.1, 0);
LAYER(objParallaxLayer_GreenMountain, background270, 0.1, 148);
LAYER(objParallaxLayer_GreenPyramid, background271, 0.2, 90);
LAYER(objParallaxLayer_RedMountain, background272, 0.1, 120);
LAYER(objParallaxLayer_RedPyramid, background273, 0.2, 65);
LAYER(objParallaxLayer_demonmountain, spr_demonmountain, 0.1, 0);
LAYER(objParallaxLayer_demonmountain2, spr_demonmountain2, 0.2, 0);
LAYER(objParallaxLayer_trip, backtrip_stars, 0.4, 0);
LAYER(objParallaxLayer_trip2, backtrip_stars2, 0.3, 1);
LAYER(objLayer_redclouds, background144, 0.4, 0, -0.1);
LAYER(objLayer_redclouds_blue, background144_blue, 0.4, 0, -0.2);
LAYER(objLayer_redswirls, background143, 0.4, 0, -0.3);
LAYER(objLayer_demonstars, background145, 0.4, 0, -0.7);
LAYER(objLayer_demonstars_blue, background145_blue, 0.4, 0, -0.7);

// Titles
LAYER(objLayer_titlecloud, backgroundtitle, 0.4, 0, -0.1);
LAYER(objLayer_titlecloud_kaizo, backgroundtitle_kaizo, 0.4, 0, -0.1);
LAYER(objLayer_titlecloud_kaizo2, backgroundtitle_kaizo2, 0.4, 0, -0.1);
LAYER(objLayer_windowcloud, sprwindowcloud, 0.4, 0, -0.1);
LAYER(objLayer_welcloud, background1332391, 0.4, 0, -1);
LAYER(objLayer_highclouds, Sprite2215, 0.4, 0, -0.1);
LAYER(objLayer_highclouds2, sprIceClouds10, 0.4, 0, -0.1);

// The last chase: ground that races past
LAYER(objLayer_FinaleFloor1854, sprrichesreef_para_floor, 0.4, 0, -3, 0.2);
LAYER(objLayer_FinaleFloorice, sprice_para_floor, 0.4, 0, -5, 0.2);
LAYER(objLayer_FinaleFloor2, sprrichesreef_para_2, 0.4, 0, -3);

// ---- Layers that come, go and change places

// Fog over the theatre; a storm while the head fights.
class Fog : public BackdropLayer {
public:
    Fog(const Sprite& picture, double top, double drift, double storm)
        : BackdropLayer({picture, 0, top, -(room.name == roomLevel_Head_Boss ? storm : drift)}) {}
};
LAYER_LIKE(Fog, objcloudblock1, cloudblock1, 150, 0.1, 0.8);
LAYER_LIKE(Fog, objcloudblock2, cloudblock2, 170, 0.2, 1);
LAYER_LIKE(Fog, objcloudblock3, cloudblock3, 190, 0.3, 1.2);
LAYER_LIKE(Fog, objcloudblock4, cloudblock4, 210, 0.4, 1.4);
LAYER_LIKE(Fog, objcloudblock5, cloudblock5, 230, 0.5, 1.6);

class object1334;  // the theatre as it was before the fight
class objcloudblock6 : public Fog {
public:
    objcloudblock6() : Fog(cloudblock6, 250, 0.6, 1.8) {}
    void created() override {
        if (room.name == roomLevel_Head_Boss) destroy_all<object1334>();
    }
};
OBJECT(objcloudblock6, Instance).depth(500);

// Stars that the cube calls up. Whoever beats it sets their alarm 2, and they leave.
class CubeStars : public BackdropLayer {
public:
    using BackdropLayer::BackdropLayer;
    void created() override {
        opacity = 0.1;
        visible = false;
        alarm[0] = 100;
    }
    void alarm0() override {
        visible = true;
        alarm[1] = 7;
    }
    void alarm1() override { opacity = 0.5; }
    void alarm2() override {
        opacity = 0.1;
        alarm[3] = 7;
    }
    void alarm3() override { destroy(); }
};
LAYER_LIKE(CubeStars, objLayer_demonstars_cube2, Kind{background145_cube2, 0.4, 0, 0.9});
LAYER_LIKE(CubeStars, objLayer_demonstars_cube3, Kind{background145_cube3, 0.4, 0, -0.9});
LAYER_LIKE(CubeStars, objLayer_demonstars_cube4, Kind{background145_cube4, 0.4, 0, 1});

class objIceStar;
class objIceStar2;
class objIceStar3;
class objStar_1;
class objStar_2;
class objStar_3;
class objLayer_demonstars_cube : public CubeStars {  // the first, which sweeps away the stars that were there
public:
    objLayer_demonstars_cube() : CubeStars({background145_cube, 0.4, 0, -1}) {}
    void alarm0() override {
        CubeStars::alarm0();
        create<objStar_1>(x, y);
        create<objStar_2>(x, y);
        create<objStar_3>(x, y);
        destroy_all<objIceStar, objIceStar2, objIceStar3>();
    }
};
OBJECT(objLayer_demonstars_cube, Instance).depth(500);

// Where the road of the chase climbs or falls, the sea of cloud sinks or rises.
class objVuntari_run;
template <class Old, class New>
class CloudSwap : public Instance {
public:
    void swap() {
        destroy_all<Old>();
        create<New>(-16, 16);
        destroy();
    }
};
class objParallaxChangeRR : public CloudSwap<objParallaxLayer_RRRClouds3, objParallaxLayer_RRRClouds2> {};
class objParallaxChangeRR_2 : public CloudSwap<objParallaxLayer_RRRClouds2, objParallaxLayer_RRRClouds3> {};
OBJECT(objParallaxChangeRR, Instance).box(0, 0, 16, 16).touches<objVuntari_run>(&objParallaxChangeRR::swap);
OBJECT(objParallaxChangeRR_2, Instance).box(0, 0, 16, 16).touches<objVuntari_run>(&objParallaxChangeRR_2::swap);

class objParallaxLayer_run : public Instance {};  // the chase has nothing there to show
OBJECT(objParallaxLayer_run, Instance).no_sprite();

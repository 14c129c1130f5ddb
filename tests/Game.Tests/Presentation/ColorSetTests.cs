/*
 * Applies colour sets to the light, fog, camera, materials and interface pictures of the stage,
 * and reads sets from level tables and semicolon-separated texts. Most checks go through the one
 * EnvColorEffect of the stage: a test shows a set there and then looks at the global scene
 * settings or at the objects that follow it. The effect keeps what was shown last, so a test first
 * brings values into a known state where the difference matters.
 */
namespace Segno.Game.Tests;

public class ColorSetTests : StageTest
{
    private static readonly Material Wall = new(Shaders.Glowing, "Wall");
    private static readonly Color Orange = new(1, 0.5f, 0);

    /// <summary>
    /// Wall is listed twice, first black and then orange. The checks expect orange, so the later
    /// entry for a material has to win.
    /// </summary>
    private readonly ColorSet colors = new()
    {
        matColors =
        [
            new() { Mat = Wall, Col = Color.Black },
            new()
            {
                Mat = Wall,
                Col = Orange,
                shader = Shaders.Glowing,
                materialProperties = [new() { propertyName = "_Shininess", type = ColorSet.MaterialPropertyType.FLOAT, floatValue = 0.5f },
                    new() { propertyName = "_None" }]
            },
        ],
        menuCameraColors = new()
        {
            LightColor = Orange,
            LightIntensity = 0.5f,
            ShadowStrength = 0.25f,
            FogColor = Orange,
            CameraColor = Orange,
            AmbientColor = Orange,
            AmbientIntensity = 0.7f
        },
    };

    private static EnvColorEffect Effect => EnvColorEffect.INSTANCE!;

    [Fact]
    public void ASetIsShownAtOnceOrOverTime()
    {
        var shown = 0;
        Effect.colorSetChanged += () => shown++;
        // Starts from black so that the fade to orange has a red part to pass through, which is
        // read halfway.
        Effect.Show(new ColorSet { menuCameraColors = new() { LightColor = Color.Black, FogColor = Color.Black } }, 0, 0);
        Wall.Color = Color.White;
        Effect.ShowMenuColors(colors, 1);
        Host.RunFor(0.5);
        Assert.InRange(SceneLook.FogColor.R, 0.1f, 0.9f);
        // Menu colours leave the materials alone, so Wall keeps the white it was given by hand.
        Assert.Equal(Color.White, Wall.Color);

        Effect.Show(colors, 0, 0);
        CheckAll();
        Host.RunFor(1);
        // Half a second of the menu fade was left when the full set was shown. The second check
        // proves that the old fade does not write over the new values.
        CheckAll();
        // One event for each of the three calls, whether the change was instant or took time.
        Assert.Equal(3, shown);

        void CheckAll()
        {
            var light = Effect.MainLight!;
            Assert.Equal((Orange, 0.5f, 0.25f), (light.Color, light.Intensity, light.ShadowStrength));
            Assert.Equal((Orange, Orange, 0.7f), (SceneLook.FogColor, SceneLook.AmbientColor, SceneLook.AmbientIntensity));
            Assert.Equal((Orange, Orange, 0.5f), (CameraHolder.INSTANCE!.MainCamera.Background, Wall.Color, Wall.GetFloat("_Shininess")));
        }
    }

    [Fact]
    public void LevelsBringTheirLookInTheTables()
    {
        var settings = new LevelSettingsRelease();
        settings.initData(LevelInAppName.Piano);
        var look = settings.getColorSet()!;
        Assert.NotNull(look.gameCameraColors);
        Assert.NotNull(look.menuCameraColors);
        Assert.Equal(["character", "Ground"], look.matColors.Select(color => color.propertyName));
        Assert.Equal("Piano", look.MenuColorSetName);

        // A value that differs from the level's own, so the comparison holds only if PreInit
        // writes the fog distance.
        SceneLook.FogEnd = 1;
        settings.PreInit();
        Assert.Equal((look.menuCameraColors!.FogColor, settings.FogMaxDistOnStart), (SceneLook.FogColor, SceneLook.FogEnd));
    }

    /// <summary>
    /// The empty second value leaves the subtitle white. If it were dropped, the later values would
    /// move up, and the third colour would read 4 in blue instead of 3.
    /// </summary>
    [Fact]
    public void AnEmptyValueInATextKeepsItsPlace()
    {
        var (row, colors) = (new LevelConfig_level_color(), new ColorSet());
        foreach (var (column, text) in new[]
                 {
                     (nameof(row.ShareColor), "#000001;;#000003;#000004;#000005;#000006"),
                     (nameof(row.MenuCameraColor), "0.25;;#FF0000;#00FF00;1;#0000FF;0.5;60"),
                 }) typeof(LevelConfig_level_color).GetProperty(column)!.SetValue(row, text);
        // The columns were filled by name through reflection, so they have to remain writable
        // properties of the row.
        ColorSetTexts.Read(row, colors);
        Assert.Equal((Color.White, 3), (colors.ShareColor.SubtitleColor, (int)MathF.Round(colors.ShareColor.RemixTitleColor.B * 255)));
        Assert.Equal((0.25f, new Color(1, 0, 0), 60), (colors.menuCameraColors!.AmbientIntensity, colors.menuCameraColors.CameraColor, colors.menuCameraColors.ShadowDistance));
    }

    [Fact]
    public void PicturesOfTheInterfaceTakeTheColoursOfEachNewSet()
    {
        var canvas = World.Add(SceneObject.Rect("Meter"));
        var (lit, back) = (SceneObject.Rect("Lit", canvas).Add<Image>(), SceneObject.Rect("Back", canvas).Add<Image>());
        var meter = SceneObject.Rect("Colours");
        // The list for HEAD holds a null picture, which must be skipped without keeping the next
        // one from its colour. Back belongs to SHADOW, a type the set does not contain, and stays
        // white.
        meter.Add<SetLevelColorScript>(colors =>
            colors.toColor = [new() { colorType = ColorType.HEAD, images = [null, lit] }, new() { colorType = ColorType.SHADOW, images = [back] }]);
        meter.SetParent(canvas);
        Wear(new(1, 0, 0));
        Assert.Equal((new(1, 0, 0), Color.White), (lit.Color, back.Color));

        // Once the script is gone, a new set must no longer reach the picture, although the
        // picture itself still exists.
        meter.DestroyNow();
        Wear(new(0, 1, 0));
        Assert.Equal(new(1, 0, 0), lit.Color);

        static void Wear(Color color) => Effect.Show(new ColorSet { headColorParams2D = [new() { colorType = ColorType.HEAD, color = color }] }, 0, 0);
    }
}

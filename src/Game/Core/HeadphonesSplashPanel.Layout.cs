/*
 * Builds the start-up screen as two separate trees. The gradient, logo image, name and progress
 * bar go under a panel in the Splash layer, while the logo's model, made of boxes, stands under
 * the scene's root with its own camera. The component added last joins them: it shows that
 * camera's picture in the image and destroys both trees after hiding.
 */
namespace Segno.Game;

public sealed partial class HeadphonesSplashPanel
{
    // The position of the line model for the start-up screen: far below the levels, where other cameras do not see it.
    private static readonly Vector3 LinePlace = new(0, -500, 0);
    /// <summary>
    /// Units of the logo drawing per scene unit: the white strokes, 26 wide, become 1 wide.
    /// </summary>
    private const float Unit = 26;
    private const float Tilt = 64 * Maths.Radians;

    internal static void Build(MainScene scene)
    {
        var panel = scene.Splash.AddNode("Panel");
        panel.RectTransform.Stretch();
        panel.Add<UiAnimation>(animation =>
        {
            animation.fadeInOut = true;
            animation.ShowHideDuration = 0;
        });
        var colors = Palette.Of(null);
        // Dividing by 32 makes the 33 samples include both ends, 0 and 1.
        var back = panel.AddNode("Back").Add<Gradient>(sky => sky.Colors = [.. Enumerable.Range(0, 33).Select(step => colors.At(step / 32f))]);
        back.SceneObject.RectTransform.Stretch();
        var content = back.SceneObject.AddBody();

        var line = content.AddNode("Line").Add<TextureImage>(image => image.IsEnabled = false).Sized(860, 860).At(UiKit.Middle, 0, 180);
        content.AddLabel("Segno", 150, bold: true).At(UiKit.Middle, 0, -400);
        var place = content.AddNode("Progress");
        place.RectTransform.Place(UiKit.Middle, new(0, -620), default);
        var bar = place.AddBar(420, 12, colors.Accent);
        var percent = content.AddLabel("0%", Style.Small, color: Style.QuietText).Sized(300, 60).At(UiKit.Middle, 0, -680);

        // Sits on Splash, not on the panel, because it destroys the panel when the hide ends.
        scene.Splash.Add<HeadphonesSplashPanel>(splash =>
        {
            splash.canvasContent = panel;
            splash.foreground = content.Add<CanvasGroup>();
            // Longer than the 1 second after which refreshProcess calls LoadFinish, so that call
            // comes before the fade.
            splash.hideDelay = 1.3f;
            splash.hideDuring = 0.7f;
            splash.linePreviewCamera = MakeLine(scene.Root);
            splash.linePreviewTexture = line;
            splash.processFillImg = bar;
            splash.processText = percent;
        });
    }

    // Creates a line in the shape of the game's logo, and a camera that shows this line from above.
    private static Camera MakeLine(SceneObject parent)
    {
        var stage = new SceneObject("SplashLine", parent) { Transform = { LocalPosition = LinePlace } };
        var line = MakeMaterial(Color.White);
        Lay(-73, -63, -17, -37, 1, line);
        Lay(-73, -63, -47, 13, 1, line);
        Lay(-73, -13, 73, 13, 1, line);
        Lay(47, -13, 73, 63, 1, line);
        Lay(17, 37, 73, 63, 1, line);
        var gold = MakeMaterial(Palette.Of(null).Accent);
        Lay(-6, -80, 6, -21, 0.6f, gold);
        Lay(-6, 21, 6, 80, 0.6f, gold);
        Lay(-58, 34, -34, 58, 0.9f, gold);
        Lay(34, -58, 58, -34, 0.9f, gold);

        var way = new Vector3(MathF.Cos(Tilt) / MathF.Sqrt(2), -MathF.Sin(Tilt), MathF.Cos(Tilt) / MathF.Sqrt(2));
        // The direction has length 1 and matches the angles, so the camera stands 20 units back,
        // near (-6.2, 18, -6.2), and looks at the stage's origin. Keep it a direct child of the
        // stage: the splash removes the model by destroying the camera's parent.
        var eye = new SceneObject("Camera", stage) { Transform = { LocalPosition = way * -20, LocalEulerAngles = new(Tilt / Maths.Radians, 45, 0) } };
        return eye.Add<Camera>(camera =>
        {
            camera.IsOrthographic = true;
            camera.OrthographicSize = 4.2f;
            camera.Clear = CameraClear.Color;
            camera.Background = Color.White.WithAlpha(0);
            camera.IsEnabled = false;
        });

        // The material glows, so that the line is bright in any light.
        static Material MakeMaterial(Color color)
        {
            var material = new Material(Shaders.Glowing) { Color = color };
            material.SetColor("_EmissionColor", color * 0.16f);
            material.SetFloat("_Shininess", 0);
            return material;
        }

        // Turns a rectangle of the drawing, where y points down, into a box with its base at
        // height 0: y becomes -x, and x becomes -z. The first call gives position (1.92, 0.5,
        // 1.73) and scale (1, 1, 2.15).
        void Lay(float left, float top, float right, float bottom, float height, Material material)
        {
            var box = new SceneObject("Box", stage);
            box.Transform.LocalPosition = new Vector3(-(top + bottom) / 2, height * Unit / 2, -(left + right) / 2) / Unit;
            box.Transform.LocalScale = new(Math.Abs(bottom - top) / Unit, height, (right - left) / Unit);
            box.Dress("Cube", material);
        }
    }
}

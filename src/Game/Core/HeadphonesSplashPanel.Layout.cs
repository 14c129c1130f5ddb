namespace Segno.Game;

public sealed partial class HeadphonesSplashPanel
{
    // Far from every level, so that no other camera ever sees the little line.
    private static readonly Vector3 LinePlace = new(0, -500, 0);
    private static readonly Color Back = new(0.13f, 0.13f, 0.2f);

    internal static void Build(MainScene scene)
    {
        var panel = scene.Splash.AddNode("Panel");
        panel.RectTransform.Stretch();
        panel.Add<UiAnimation>(animation =>
        {
            animation.fadeInOut = true;
            // It is there from the first picture on.
            animation.ShowHideDuration = 0;
        });
        var back = panel.AddBox("Back", Back);
        back.SceneObject.RectTransform.Stretch();
        var content = back.SceneObject.AddBody();

        var line = content.AddNode("Line").Add<TextureImage>(image => image.IsEnabled = false).Sized(760, 760).At(UiKit.Middle, 0, 160);
        var place = content.AddNode("Progress");
        place.RectTransform.Place(UiKit.Middle, new(0, -380), default);
        var bar = place.AddBar(520, 12);
        var percent = content.AddLabel("0%", Style.Small, color: Style.QuietText).Sized(300, 60).At(UiKit.Middle, 0, -440);

        scene.Splash.Add<HeadphonesSplashPanel>(splash =>
        {
            splash.canvasContent = panel;
            splash.linePreviewCamera = MakeLine(scene.Root);
            splash.linePreviewTexture = line;
            splash.processFillImg = bar;
            splash.processText = percent;
        });
    }

    // The head at the end of three turns, seen from above as in a run.
    private static Camera MakeLine(SceneObject parent)
    {
        var stage = new SceneObject("SplashLine", parent) { Transform = { LocalPosition = LinePlace } };
        var tail = new Material(Shaders.Diffuse) { Color = Color.White };
        var head = new Material(Shaders.Diffuse) { Color = Style.Accent };
        AddBox(new(-1.5f, 0, -2.5f), new(1, 1, 4), tail);
        AddBox(new(0, 0, -1), new(2, 1, 1), tail);
        AddBox(new(1.5f, 0, 0.5f), new(1, 1, 4), tail);
        AddBox(new(1.5f, 0, 3), new(1, 1, 1), head);

        var eye = new SceneObject("Camera", stage) { Transform = { LocalPosition = new(-12, 16, -12), LocalEulerAngles = new(43, 45, 0) } };
        return eye.Add<Camera>(camera =>
        {
            camera.IsOrthographic = true;
            camera.OrthographicSize = 4.5f;
            camera.Clear = CameraClear.Color;
            camera.Background = Back.WithAlpha(0);
            camera.IsEnabled = false;
        });

        void AddBox(Vector3 position, Vector3 size, Material material)
        {
            var box = new SceneObject("Box", stage) { Transform = { LocalPosition = position, LocalScale = size } };
            box.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (Mesh.Shape("Cube"), material));
        }
    }
}

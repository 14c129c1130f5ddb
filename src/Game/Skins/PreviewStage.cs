namespace Segno.Game;

/// <summary>Builds the stage for the previews of skins: a floor far from every level, a small line, and a camera that follows the line.</summary>
internal static class PreviewStage
{
    /// <summary>The usual field of view of the camera, in degrees.</summary>
    public const float FieldOfView = 40;

    private const float FloorSize = 4000;
    private const int TailPieces = 24;

    // A position that no camera of a level sees.
    private static readonly Vector3 Place = new(0, -2500, 0);

    // The distances from the camera at which the haze begins and at which it hides the course completely, in world units.
    private const float HazeStarts = 18;
    private const float HazeEnds = 46;

    private static readonly Vector3 EyePlace = new(0, 6.2f, -6.2f);

    /// <summary>The usual rotation of the camera in degrees, and of images that face the camera.</summary>
    public static readonly Vector3 EyeAngles = new(43, 0, 0);

    private static (bool IsOn, Color Color, float Start, float End) Fog
    {
        get => (SceneLook.IsFogOn, SceneLook.FogColor, SceneLook.FogStart, SceneLook.FogEnd);
        set => (SceneLook.IsFogOn, SceneLook.FogColor, SceneLook.FogStart, SceneLook.FogEnd) = value;
    }

    public static void Build(SceneObject parent)
    {
        var stage = new SceneObject("PreviewStage", parent) { Transform = { LocalPosition = Place } };
        var floor = new SceneObject("Floor", stage) { Layer = Layers.Named("BACKGROUND") };
        floor.Add<BoxCollider>(static box => (box.Center, box.Size) = (new(0, -1, FloorSize / 2 - 100), new(FloorSize, 1, FloorSize)));

        var rig = new SceneObject("Rig", stage);
        var pivot = new SceneObject("Pivot", rig);
        var eye = new SceneObject("Camera", pivot) { Transform = { LocalPosition = EyePlace, LocalEulerAngles = EyeAngles } };
        var camera = eye.Add<Camera>(static camera =>
        {
            camera.FieldOfView = FieldOfView;
            camera.Far = 60;
            camera.Clear = CameraClear.DepthOnly;
            camera.IsEnabled = false;
            // Replaces the fog of the open level while the preview is drawn, because that fog would cover the preview.
            var levelFog = Fog;
            camera.BeforeDrawing += () =>
            {
                levelFog = Fog;
                Fog = HeadPreviewController.Instance?.Haze is { } haze ? (true, haze, HazeStarts, HazeEnds) : (false, Color.Clear, 0, 0);
            };
            camera.AfterDrawing += () => Fog = levelFog;
        });

        var line = LineObjects.BuildPreviewLine(stage, TailPieces);
        line.IsEnabled = false;
        PreviewFloor.Make(stage, line.HeroObject.Transform);
        line.cameraTrans = eye.Transform;
        line.previewCameraRot = pivot.Transform;
        line.previewCamera = rig.Transform;
        (line.CamSpeed, line.CamRotSpeed) = (14, 0.15f);
        stage.Add<HeadPreviewController>(preview => (preview.linePrewiew, preview.linePreviewCamera) = (line, camera));
    }
}

namespace Segno.Game;

/// <summary>The permanent objects around the levels, such as the camera rig and the main light.</summary>
public static class StageObjects
{
    /// <summary>The usual offset from the line's head to the point that the rig follows.</summary>
    public static readonly Vector3 CameraOffset = new(0, 0, 4);

    internal static readonly string[] SharedByLevels = ["Stage/MainLight", "Stage/CameraFollower"];

    /// <summary>The position of the camera relative to the rig, while no view rotates or scales the rig.</summary>
    public static readonly Vector3 CameraPlace = new(0, 17, -17);
    public static readonly Vector3 CameraAngles = new(45, 0, 0);

    public static void Build(SceneObject parent)
    {
        var stage = new SceneObject("Stage", parent);
        var rig = BuildRig(stage);

        // Inactive until `Controller` has switched off the animations of the rig's position, which would move the rig, too.
        var follower = new SceneObject("CameraFollower", stage) { Tag = "CameraFollower", IsActive = false };
        follower.Add<CameraFollower>(component =>
        {
            component.follower = rig.Transform;
            component.offset = CameraOffset;
            component.LerpSpeed = new(4);
        });

        var sun = new SceneObject("MainLight", stage) { Tag = "MainLight" };
        sun.Transform.LocalEulerAngles = new(50, -35, 0);
        // The intensity until the first colour set is shown.
        var light = sun.Add<Light>(static light => light.Intensity = 0.56f);

        stage.Add<EnvColorEffect>(component => component.MainLight = light);
        stage.Add<PercentMaterialsController>(static percents =>
            percents.Materials = [.. Enum.GetNames<PercentRegisterHelper.Percent>().Select(static name => new Material(Shaders.Sprite, name))]);
        new SceneObject("Blur", stage).Add<CameraBlurController>(blur =>
        {
            blur.blurEffect3D = rig.Find<BlurEffect>();
            // The two lowest quality levels have no blur, because they are for slow machines.
            blur.blurParams = [default, default, new(true, 0.25f, 2), new(true, 0.25f, 3)];
            blur.showOnStatesInGameplay = [GameState.PAUSE];
        });
        stage.Add<AudioCalibration>();
        stage.Add<LastView>();
    }

    private static SceneObject BuildRig(SceneObject stage)
    {
        var rig = new SceneObject("CameraHolder", stage);
        var scale = new SceneObject("ScaleContainer", rig);
        var container = new SceneObject("CameraContainer", scale);
        var main = BuildCamera("MainCamera", container);
        main.SceneObject.Tag = "MainCamera";
        main.SceneObject.Add<BlurEffect>();

        // This camera draws before the main camera, which then draws over the result.
        var first = BuildCamera("PreRenderCamera", container);
        first.Order = main.Order - 1;
        first.SceneObject.IsActive = false;

        rig.Add<CameraHolder>(component =>
        {
            component.ScaleContainer = scale;
            component.CameraContainer = container;
            component.mainCam = main;
            component.preRenderCam = first;
        });
        return rig;
    }

    private static Camera BuildCamera(string name, SceneObject parent)
    {
        var holder = new SceneObject(name, parent);
        holder.Transform.LocalPosition = CameraPlace;
        holder.Transform.LocalEulerAngles = CameraAngles;
        return holder.Add<Camera>();
    }
}

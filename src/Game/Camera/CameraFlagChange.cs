namespace Segno.Game;

/// <summary>Lets levels choose what the main camera shows behind everything.</summary>
[ForLevels]
public sealed class CameraFlagChange : Component
{
    [SceneCallable] public void ChangeCameraFlagToSkybox() => Clear(CameraClear.Sky);

    [SceneCallable] public void ChangeCameraFlagToSolid() => Clear(CameraClear.Color);

    internal static void Clear(CameraClear with)
    {
        if (GameUtils.GetMainCamera().OrNone() is { } camera) camera.Clear = with;
    }
}

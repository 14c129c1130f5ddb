namespace Segno.Game;

/// <summary>Lets levels choose the background of the main camera.</summary>
[ForLevels]
public sealed class CameraFlagChange : Component
{
    [SceneCallable] public void ChangeCameraFlagToSkybox() => Clear(CameraClear.Sky);

    [SceneCallable] public void ChangeCameraFlagToSolid() => Clear(CameraClear.Color);

    internal static void Clear(CameraClear with)
    {
        if (GameUtils.GetMainCamera().OrNull() is { } camera) camera.Clear = with;
    }
}

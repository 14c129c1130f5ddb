namespace Segno.Game;

/// <summary>Sets the projection of the main camera when a level is loaded and at each reset. Restores it when the level is unloaded.</summary>
[ForLevels]
public sealed class LevelCameraSetup : Component
{
    private Camera? cam;
    private (bool IsFlat, float FieldOfView, float Size) old;

    [Authored] public Mode CamMode = Mode.Persp;
    [Authored] public float FieldOfViev;
    [Authored] public float OrthoSize;

    public enum Mode { Orto = 0, Persp = 1 }

    public void SetupCamera(LevelBase level)
    {
        // The rest of a running change would reach the next run.
        foreach (var change in SceneObject.FindAll<TimeCameraModeChange>()) change.CancelBlend();
        if (cam != null) Set(CamMode == Mode.Orto || CamMode != Mode.Persp && cam.IsOrthographic, FieldOfViev, OrthoSize);
    }

    public void UnsetupCamera(LevelBase level) => Set(old.IsFlat, old.FieldOfView, old.Size);

    protected override void OnEnable()
    {
        cam = Camera.Main;
        if (cam != null) old = (cam.IsOrthographic, cam.FieldOfView, cam.OrthographicSize);
        Listen(LevelBase.LevelLoadedEvent, SetupCamera);
        Listen(LevelBase.LevelResetedEvent, SetupCamera);
        Listen(LevelBase.LevelUnloadedEvent, UnsetupCamera);
    }

    private void Set(bool isFlat, float fieldOfView, float size)
    {
        if (cam == null) return;
        cam.IsOrthographic = isFlat;
        cam.ResetProjection();
        (cam.FieldOfView, cam.OrthographicSize) = (fieldOfView, size);
    }
}

namespace Segno.Game;

/// <summary>Disables the camera on the same object in some states of the game, and enables it in all others.</summary>
[ForLevels]
public sealed class CameraActivator : Component
{
    private Camera? activatedCamera;

    [Authored] public GameState[] inValidGameStates = [];

    /// <summary>The delay in seconds before the camera is disabled. `EnableTimeOffset` is the delay before it is enabled.</summary>
    [Authored] public float DisableTimeOffset;
    [Authored] public float EnableTimeOffset;

    protected override void Start()
    {
        activatedCamera = SceneObject.Get<Camera>();
        Listen(GameController.Instance.StateChanged, StateChanged);
    }

    private void StateChanged(GameState state, object[] args)
    {
        DelayedCall.CancelAll(this);
        if (activatedCamera == null) return;
        var isWanted = !inValidGameStates.Contains(state);
        if (activatedCamera.IsEnabled != isWanted) After(isWanted ? EnableTimeOffset : DisableTimeOffset, () => activatedCamera.IsEnabled = isWanted);
    }
}

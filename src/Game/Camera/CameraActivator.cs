namespace Segno.Game;

/// <summary>Switches the camera on the same object off in some states of the game, and on again in all others.</summary>
[ForLevels]
public sealed class CameraActivator : Component
{
    private Camera? activatedCamera;

    [Authored] public GameState[] inValidGameStates = [];

    /// <summary>Seconds from the change of state until it goes off, or on.</summary>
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

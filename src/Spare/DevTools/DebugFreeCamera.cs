namespace Segno.Game;

/// <summary>
/// A test tool that rotates and zooms the camera with buttons. During a run, the A key pauses or resumes the game, and the M key shows or hides the
/// menu of this tool.
/// </summary>
public sealed class DebugFreeCamera : Component
{
    [Authored] public DisableInGameplay? DisableInGameplayObject { get; set; }
    [Authored] public Button? leftButton { get; set; }
    [Authored] public Button? rightButton { get; set; }
    [Authored] public Button? upButton { get; set; }
    [Authored] public Button? downButton { get; set; }
    [Authored] public Button? scaleUp { get; set; }
    [Authored] public Button? scaleDown { get; set; }

    /// <summary>Rotation speed in degrees per frame.</summary>
    [Authored] public float rotSpeed { get; set; } = 1;

    /// <summary>The change of the scale in each frame. A value of 1 means 10 %.</summary>
    [Authored] public float scaleSpeed { get; set; } = 1;
    [Authored] public UiAnimation? uiAnimator { get; set; }
    [Authored] public SceneObject? MenuObject { get; set; }

    /// <summary>Whether this tool is available. If false, the component removes itself and its menu.</summary>
    [Authored] public bool useMenu { get; set; }

    private static bool IsInRun => GameController.Instance.CurrentState == GameState.GAMEPLAY;

    public void ShowCamMenu()
    {
        if (uiAnimator.OrNull() is not { } menu) return;
        if (menu.SceneObject.IsActive) menu.Hide();
        else if (IsInRun) menu.Show();
    }

    /// <summary>Pauses or resumes the run together with its song.</summary>
    public void TriggerTimeScale()
    {
        if (!IsInRun) return;
        Clock.TimeScale = Clock.TimeScale == 0 ? 1 : 0;
        if (LevelsButtonsController.FocusedLevel.OrNull()?.LevelSoundtrackObject.OrNull() is not { } song) return;
        if (Clock.TimeScale == 0) song.Pause();
        else song.Resume(-1);
    }

    public void StopLevel()
    {
        LevelsController.INSTANCE.StopCurrentLevel();
        Clock.TimeScale = 1;
    }

    public void ResetCamera() => (Transform.Rotation, Transform.LocalScale) = (Quaternion.Identity, Vector3.One);

    protected override void Awake()
    {
        if (useMenu)
        {
            if (DisableInGameplayObject != null) DisableInGameplayObject.useSwitching = false;
            return;
        }

        MenuObject.OrNull()?.Destroy();
        this.Remove();
    }

    protected override void Update()
    {
        if (Input.KeyDown(Key.A)) TriggerTimeScale();
        if (Input.KeyDown(Key.M)) ShowCamMenu();

        if (IsHeld(leftButton)) Transform.Rotate(new(0, -rotSpeed, 0), inWorld: true);
        else if (IsHeld(rightButton)) Transform.Rotate(new(0, rotSpeed, 0), inWorld: true);
        if (IsHeld(upButton)) Transform.Rotate(new(rotSpeed, 0, 0));
        else if (IsHeld(downButton)) Transform.Rotate(new(-rotSpeed, 0, 0));
        if (IsHeld(scaleDown)) Transform.LocalScale *= 1 - scaleSpeed / 10;
        else if (IsHeld(scaleUp)) Transform.LocalScale *= 1 + scaleSpeed / 10;
    }

    private static bool IsHeld(Button? button) => button.OrNull() is { IsPressed: true };
}

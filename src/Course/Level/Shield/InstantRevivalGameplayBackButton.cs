namespace Segno.Game;

/// <summary>Lets the player end the run while the line steers itself, with a tap on the icon of this button.</summary>
public sealed class InstantRevivalGameplayBackButton : UiAnimation
{
    private const float HurriedHide = 0.5f;

    private Camera? worldCamera;
    private bool isClickable;

    [Authored] public Transform iconTrans = null!;

    /// <summary>Half the size of the area that can be tapped, in world units.</summary>
    [Authored] public float clickableArea = 0.55f;

    public static InstantRevivalGameplayBackButton? Instance => SceneSingleton<InstantRevivalGameplayBackButton>.InstanceOrInactive;

    [SceneCallable] public void ShowButton() => Show();

    [SceneCallable] public void HideButton() => Hide();

    protected override void OnStarted()
    {
        worldCamera = SceneObject.FindAbove<Canvas>()?.Camera;
        Listen(OnShow, () => isClickable = true);
        Listen(OnHide, () => isClickable = false);
        base.OnStarted();
    }

    // Runs after the level has ignored this tap. If the line stopped steering itself earlier, the level would handle the tap as well.
    protected override void LateUpdate()
    {
        if (!isClickable || !Input.PointerDown || worldCamera == null || GameCharacter.Instance is not { } line) return;
        var away = Vector3.Abs(worldCamera.ScreenToWorld(new(Input.PointerPosition, 0)) - iconTrans.Position);
        if (away.X > clickableArea || away.Y > clickableArea) return;
        line.ChangeDirection(false);
        isClickable = false;
        InstantRevivalController.Instance.StopSteering();
        line.HeroObject.Kill(null);
        Hide(HurriedHide);
    }
}

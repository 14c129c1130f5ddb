/*
 * Applies the paddings of `SafeAreaController` in `Awake` and again when its
 * `SafeAreaInitDoneEvent` is raised, so `Refresh` must give the same result when repeated.
 */
namespace Segno.Game;

/// <summary>Scales a canvas down on screens with a notch, and keeps its content away from the notch.</summary>
public sealed class SafeAreaCanvas : Component
{
    private Canvas canvas = null!;
    private Vector2 baseReferenceResolution;
    private RectTransform? safeAreaRect;

    protected override void Awake()
    {
        if (SceneObject.Get<Canvas>() is not { } found)
        {
            this.Remove();
            return;
        }

        canvas = found;
        // Kept unchanged as the base of each calculation, so that a second refresh does not add
        // the padding twice.
        baseReferenceResolution = canvas.ReferenceResolution;
        Refresh();
        Listen(SafeAreaController.Instance.SafeAreaInitDoneEvent, Refresh);
    }

    private void Refresh()
    {
        var screen = SafeAreaController.Instance;
        if (screen.IsPhoneWithEars || screen.IsWideDevice) ApplyPadding(screen.iPhoneXHorizontalPadding, screen.iPhoneXVerticalPadding, screen.IsPhoneWithEars);
    }

    private void ApplyPadding(Vector2 horizontal, Vector2 vertical, bool needsSafeArea)
    {
        // With paddings of 30 left and 50 right and a multiplier of 0.5, the width grows by 2 *
        // 0.5 * 80 = 80.
        canvas.ReferenceResolution = baseReferenceResolution + 2 * SafeAreaController.Instance.DownScaleMultiplier * new Vector2(horizontal.X + horizontal.Y,
            vertical.X + vertical.Y);
        if (!needsSafeArea) return;
        if (safeAreaRect == null) safeAreaRect = MakeSafeArea();
        safeAreaRect.Stretch(left: horizontal.X, bottom: vertical.Y, right: horizontal.Y, top: vertical.X);
    }

    private RectTransform MakeSafeArea()
    {
        // Copied before the new node is added, so that the node is not moved into itself.
        SceneObject[] content = [.. SceneObject.Children];
        var safeArea = SceneObject.AddNode("SafeArea");
        foreach (var child in content) child.SetParent(safeArea, keepWorldPose: false);
        return safeArea.RectTransform;
    }
}

namespace Segno.Game;

/// <summary>If the screen has a notch, extends an element beyond its parent by the insets of <see cref="SafeAreaController"/>.</summary>
public sealed class SafeAreaStretch : Component
{
    protected override void Awake()
    {
        if (!SafeAreaController.Instance.IsPhoneWithEars)
        {
            this.Remove();
            return;
        }

        StretchArea();
        Listen(SafeAreaController.Instance.SafeAreaInitDoneEvent, StretchArea);
    }

    private void StretchArea()
    {
        var (horizontal, vertical) = (SafeAreaController.Instance.iPhoneXHorizontalPadding, SafeAreaController.Instance.iPhoneXVerticalPadding);
        SceneObject.RectTransform.Stretch(left: -horizontal.X, bottom: -vertical.Y, right: -horizontal.Y, top: -vertical.X);
    }
}

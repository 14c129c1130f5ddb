namespace Segno.Game;

/// <summary>Extends an element to the edges of the screen, beyond the area that the notch leaves free.</summary>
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

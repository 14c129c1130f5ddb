using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A panel that slides in from below and out again.</summary>
public sealed class SamplePanel : Component
{
    private Tween? motion;

    public void Open() => MoveTo(Style.Margin);

    public void Close() => MoveTo(-SceneObject.RectTransform.Size.Y);

    private void MoveTo(float height)
    {
        // Stop a motion that is still running. The new motion continues from the present position.
        motion?.Kill();
        motion = Tween.AnchoredPosition(this, SceneObject.RectTransform, new(0, height), Style.Slow).SetEase(Style.Landing);
    }
}

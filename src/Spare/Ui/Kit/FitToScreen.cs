namespace Segno.Game;

/// <summary>Gives its object the aspect ratio of the screen by adjusting the width to the height.</summary>
public sealed class FitToScreen : Component
{
    public void Fit()
    {
        var height = Transform.LocalScale.Y;
        Transform.LocalScale = new((float)Screen.Width / Screen.Height * height, height, 1);
    }

    protected override void Awake() => Listen(App.Paused, _ => Fit());

    protected override void OnEnable() => Fit();
}

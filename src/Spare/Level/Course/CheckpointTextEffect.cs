/*
 * Replays one shared text object: Show resets its scale and position, replaces the running tweens
 * and starts new ones.
 */
namespace Segno.Game;

/// <summary>A number that rises from the course and fades out.</summary>
[ForLevels]
public sealed class CheckpointTextEffect : Component
{
    private const float Height = 12;
    private const float Duration = 2.5f;

    private Sequence? tweens;

    [Authored] public TextMesh text = null!;

    public static CheckpointTextEffect? INSTANCE => SceneSingleton<CheckpointTextEffect>.Instance;

    [SceneCallable]
    public void Show(Vector3 position, int amount)
    {
        // An earlier run leaves the scale at or on its way to 0, and the alpha is taken from it.
        Transform.LocalScale = Vector3.One;
        Transform.Position = position;
        text.Text = string.Create(System.Globalization.CultureInfo.InvariantCulture, $"+{amount}");
        tweens?.Kill();
        tweens = Tween.Sequence(this);
        // Height is a local Y coordinate, not a distance from the given position.
        tweens.Append(Tween.LocalPosition(this, Transform, new(0, Height, 0), Duration, Axes.Y)).Join(Tween.Scale(this, Transform, 0, Duration));
        tweens.OnUpdate(() => text.Color = text.Color.WithAlpha(Transform.LocalScale.X)).OnComplete(() => tweens = null);
    }
}

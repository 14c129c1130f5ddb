using System.Globalization;

namespace Segno.Game;

/// <summary>Lets a level fade and colour a sprite in the world. Scene files pass all numbers in a single text.</summary>
[ForLevels]
public sealed class SpriteRendererExtended : Component
{
    private SpriteRenderer spRenderer = null!;
    private Color startColor;
    private Tween? tween;

    /// <summary>Fades the sprite. `args` is "alpha,seconds".</summary>
    [SceneCallable]
    public void PlaySpriteAlphaTween(string args)
    {
        if (GetParameters(args) is [var alpha, var duration]) PlaySpriteAlphaTween(alpha, duration);
    }

    public void PlaySpriteAlphaTween(float alpha, float duration) =>
        Keep(Tween.Value(this, () => spRenderer.Color.A, value => spRenderer.Color = spRenderer.Color.WithAlpha(value), alpha, duration));

    /// <summary>Colours the sprite. `args` is "red,green,blue,alpha,seconds".</summary>
    [SceneCallable]
    public void PlaySpriteColorTween(string args)
    {
        if (GetParameters(args) is [var red, var green, var blue, var alpha, var duration]) PlaySpriteColorTween(new(red, green, blue, alpha), duration);
    }

    public void PlaySpriteColorTween(Color col, float duration) => Keep(Tween.Tint(this, spRenderer, col, duration));

    /// <summary>Stops the newest change and restores the original colour.</summary>
    [SceneCallable]
    public void ResetTweens()
    {
        ClearTween();
        spRenderer.Color = startColor;
    }

    [SceneCallable]
    public void ClearTween()
    {
        tween?.Kill();
        tween = null;
    }

    /// <summary>Reads the numbers of a text separated by commas. Parts that are not numbers are skipped.</summary>
    public static List<float> GetParameters(string args)
    {
        var numbers = new List<float>();
        foreach (var piece in args.Split(','))
            if (float.TryParse(piece, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)) numbers.Add(number);
        return numbers;
    }

    protected override void Awake()
    {
        spRenderer = SceneObject.Get<SpriteRenderer>()!;
        startColor = spRenderer.Color;
    }

    // Stores the newest tween, so that `ClearTween` can stop it.
    private void Keep(Tween next) => tween = next.OnComplete(ClearTween);
}

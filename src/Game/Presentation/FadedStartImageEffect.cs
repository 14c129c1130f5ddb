namespace Segno.Game;

/// <summary>A picture of torn tape that flickers over the beginning of each run from the start, with its sound.</summary>
[ForLevels]
public sealed class FadedStartImageEffect : Component
{
    private const string Tint = "_TintColor";

    private Tween? tween;

    [Authored] public SoundSource? audioSource;
    [Authored] public Material? imageMat;

    /// <summary>It falls by 1 until the end.</summary>
    [Authored] public float startAlpha;

    /// <summary>How far the picture scrolls.</summary>
    [Authored] public Vector2 endOffset;
    [Authored] public float duration;

    /// <summary>It flickers through them.</summary>
    [Authored] public Color[] colors = [];

    /// <summary>Of the picture on its mesh; it never gets as far aside as it is told to.</summary>
    public Vector2 Offset
    {
        get => imageMat?.TextureOffset ?? default;
        set => imageMat?.TextureOffset = value with { X = value.X * Chance.Value };
    }

    [SceneCallable]
    public void Play()
    {
        tween?.Kill();
        Offset = default;
        Tween? scroll = null;
        scroll = tween = Tween.Value(this, () => Offset, value => Offset = value, endOffset, duration)
            .OnUpdate(() => Flicker(scroll!.Elapsed))
            .OnComplete(() => tween = null);
        audioSource.OrNone()?.Play();
    }

    protected override void Awake() => imageMat?.SetColor(Tint, Color.Clear);

    protected override void OnEnable() => Listen(GameController.Instance.StateChanged, GameStateChanged);

    private void Flicker(float time)
    {
        if (colors.Length == 0) return;
        var color = colors[Math.Min((int)(Chance.Value * colors.Length), colors.Length - 1)];
        imageMat?.SetColor(Tint, color.WithAlpha(startAlpha - Maths.SafeRatio(time, duration)));
    }

    private void GameStateChanged(GameState state, object[] args)
    {
        if (state == GameState.GAMEPLAY && SceneObject.IsActiveInTree && LevelsController.INSTANCE.CurrentLevel.OrNone() is { StartingFromCheckpoint: false })
            Play();
    }
}

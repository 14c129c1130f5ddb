namespace Segno.Game;

/// <summary>Shows flickering, torn tape over the screen and plays a sound, for example when a run begins at the start of the level.</summary>
[ForLevels]
public sealed class FadedStartImageEffect : Component
{
    private const string Tint = "_TintColor";

    private Tween? tween;

    [Authored] public SoundSource? audioSource;
    [Authored] public Material? imageMat;

    /// <summary>Opacity at the start of the animation. The opacity then falls by 1.</summary>
    [Authored] public float startAlpha;

    /// <summary>Texture offset at the end of the animation. Its X is the upper limit of a random value.</summary>
    [Authored] public Vector2 endOffset;
    [Authored] public float duration;

    /// <summary>The colours between which the tape flickers.</summary>
    [Authored] public Color[] colors = [];

    /// <summary>Texture offset. The setter multiplies X by a random number from 0 to 1.</summary>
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
        audioSource.OrNull()?.Play();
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
        if (state == GameState.GAMEPLAY && SceneObject.IsActiveInTree && LevelsController.INSTANCE.CurrentLevel.OrNull() is { StartingFromCheckpoint: false })
            Play();
    }
}

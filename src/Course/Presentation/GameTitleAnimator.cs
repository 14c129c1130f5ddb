namespace Segno.Game;

/// <summary>Shows a title letter by letter. Each letter rotates into view and rises to its position.</summary>
[ForLevels]
public sealed class GameTitleAnimator : Component
{
    private List<TextMesh>? letters;
    private Tween?[] letterRotateTweens = [];
    private Tween?[] letterPosTweens = [];
    private bool isAnimating;

    [Authored] public float AnimationDelay;

    /// <summary>Duration of a letter's rotation in seconds. During this time, the letter's opacity rises by 1 per second.</summary>
    [Authored] public float LetterDuration = 0.5f;
    [Authored] public float LetterYDuration = 0.5f;

    /// <summary>Delay between two letters in seconds.</summary>
    [Authored] public float LetterGap = 0.1f;
    [Authored] public Ease AnimationEase = Ease.OutSine;
    [Authored] public Vector3 startLetterRotation = new(0, 90, 0);
    [Authored] public Vector3 endLetterRotation;
    [Authored] public float startY;
    [Authored] public float endY = 1;

    [SceneCallable]
    public void StartAnimation()
    {
        ResetAnimations();
        isAnimating = letters is { Count: > 0 };
        if (!isAnimating) return;
        for (var i = 0; i < letters!.Count; i++)
        {
            var (letter, delay) = (letters[i].Transform, AnimationDelay + i * LetterGap);
            letterRotateTweens[i] = Tween.LocalRotation(this, letter, Maths.FromEuler(endLetterRotation), LetterDuration)
                .SetDelay(delay).SetEase(AnimationEase);
            letterPosTweens[i] = Tween.LocalPosition(this, letter, new(0, endY, 0), LetterYDuration, Axes.Y).SetDelay(delay).SetEase(AnimationEase);
        }

        (LetterDuration > LetterYDuration ? letterRotateTweens : letterPosTweens)[^1]!.OnComplete(AnimationCompleted);
    }

    /// <summary>Hides all letters and returns them to the start of the animation.</summary>
    [SceneCallable]
    public void ResetAnimations()
    {
        StopAnimation();
        foreach (var letter in letters ?? [])
        {
            letter.Transform.LocalEulerAngles = startLetterRotation;
            letter.Transform.LocalPosition = letter.Transform.LocalPosition with { Y = startY };
            letter.Color = letter.Color.WithAlpha(0);
        }
    }

    [SceneCallable]
    public void StopAnimation()
    {
        isAnimating = false;
        foreach (var tween in letterRotateTweens.Concat(letterPosTweens)) tween?.Kill();
        Array.Clear(letterRotateTweens);
        Array.Clear(letterPosTweens);
    }

    protected override void Start()
    {
        letters = SceneObject.FindAll<TextMesh>();
        (letterRotateTweens, letterPosTweens) = (new Tween?[letters.Count], new Tween?[letters.Count]);
        Listen(LevelBase.LevelStarted, _ => ResetAnimations());
    }

    protected override void Update()
    {
        if (isAnimating) ShowLetters();
    }

    protected override void OnDisable() => ResetAnimations();

    private void ShowLetters()
    {
        for (var i = 0; i < letterRotateTweens.Length; i++)
            if (letterRotateTweens[i] is { } turn) letters![i].Color = letters[i].Color.WithAlpha(Math.Min(turn.Elapsed, 1));
    }

    // Tweens advance after `Update`, so the opacity of the letters is one frame old. Show the final opacity now.
    private void AnimationCompleted()
    {
        ShowLetters();
        StopAnimation();
    }
}

namespace Segno.Game;

/// <summary>A lamp with a loose contact: it blinks two or three times, rests for a while, and blinks again.</summary>
[ForLevels]
public sealed class lightBlink : Component
{
    private const float Dim = 2, Bright = 8, AfterQuickBlink = 6;
    private const float BlinkTime = 0.1f;

    private static readonly float[] QuickBlink = [Bright, Dim, Bright, Dim, AfterQuickBlink];

    private readonly Random random = new();
    private Light? l;
    private Sequence blinkSequence = null!;

    /// <summary>Delay in seconds before the constant blinking starts.</summary>
    [Authored] public float rndAddition;

    /// <summary>Whether the blinking starts automatically.</summary>
    [Authored] public bool always;

    [SceneCallable]
    public void StartConstantBlinking()
    {
        if (l == null) return;
        blinkSequence.Append(Tween.Intensity(this, l, Dim, BlinkTime)).Append(Tween.Intensity(this, l, Bright, BlinkTime));
        Run(Blink());
    }

    /// <summary>Blinks quickly, in five steps of 0.1 seconds.</summary>
    [SceneCallable]
    public void StartQuickBlink()
    {
        if (l != null) Run(BlinkQuickly(l));
    }

    protected override void Awake()
    {
        l = SceneObject.Get<Light>();
        blinkSequence = Tween.Sequence(this);
        blinkSequence.Pause();
        if (always) StartConstantBlinking();
    }

    private IEnumerator Blink()
    {
        yield return Wait.Seconds(rndAddition);
        while (true)
        {
            for (var left = random.Next(2, 4); left > 0; left--)
            {
                blinkSequence.Restart();
                yield return blinkSequence;
            }

            yield return Wait.Seconds(0.5f + 2 * random.NextSingle());
        }
    }

    private IEnumerator BlinkQuickly(Light light)
    {
        foreach (var intensity in QuickBlink)
        {
            Tween.Intensity(this, light, intensity, BlinkTime);
            yield return Wait.Seconds(BlinkTime);
        }
    }
}

namespace Segno.Game;

/// <summary>
/// The base of components that sample the frame rate. <see cref="Count"/> updates the minimum, the maximum and the sum with the last sample.
/// </summary>
public abstract class FrameRateSampler : Component
{
    /// <summary>The desired frames per second.</summary>
    protected const int TargetFrameRate = 60;

    private float rateSum;
    private int frameCount;

    /// <summary>Seconds of game time between two samples.</summary>
    [Authored] public float frequency = 0.5f;

    /// <summary>The highest frame rate that is recorded; higher rates are clamped to this value.</summary>
    protected virtual float MostFps => TargetFrameRate;

    protected float currentFps { get; private set; }
    protected float sampleSum { get; private set; }

    /// <summary>The lowest frame rate that <see cref="Count"/> has recorded; -1 if there is none.</summary>
    protected float lowestFps { get; private set; } = -1;
    protected float highestFps { get; private set; } = -1;

    protected static Color ColorOf(float rate) => Color.Lerp(new(1, 0, 0), Color.Black, rate / TargetFrameRate);

    protected override void Update()
    {
        // A pause adds NaN, so the rate of the whole sample becomes 0.
        rateSum += Clock.TimeScale / Clock.FrameTime;
        frameCount++;
    }

    /// <summary>Takes a sample at once, and then another every `frequency` seconds of game time.</summary>
    protected IEnumerator CountFps()
    {
        while (true)
        {
            var rate = rateSum / frameCount;
            currentFps = float.IsNaN(rate) ? 0 : Math.Clamp(rate, 0, MostFps);
            (rateSum, frameCount) = (0, 0);
            Sampled();
            yield return Wait.Seconds(frequency);
        }
    }

    protected abstract void Sampled();

    protected void Count()
    {
        sampleSum += currentFps;
        lowestFps = lowestFps < 0 ? currentFps : Math.Min(lowestFps, currentFps);
        highestFps = Math.Max(highestFps, currentFps);
    }

    protected void Forget()
    {
        (rateSum, frameCount) = (0, 0);
        currentFps = 0;
        sampleSum = 0;
        lowestFps = -1;
        highestFps = -1;
    }
}

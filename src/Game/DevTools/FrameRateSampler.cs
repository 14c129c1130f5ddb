namespace Segno.Game;

/// <summary>Makes a sample of the frame rate every so many seconds, and keeps the lowest, the highest and the sum.</summary>
public abstract class FrameRateSampler : Component
{
    /// <summary>What the game aims at.</summary>
    protected const int TargetFrameRate = 60;

    private float rateSum;
    private int frameCount;

    /// <summary>Seconds between two samples.</summary>
    [Authored] public float frequency = 0.5f;

    /// <summary>More counts as this.</summary>
    protected virtual float MostFps => TargetFrameRate;

    protected float currentFps { get; private set; }
    protected float sampleSum { get; private set; }

    /// <summary>-1 without a sample, as is the highest.</summary>
    protected float lowestFps { get; private set; } = -1;
    protected float highestFps { get; private set; } = -1;

    protected static Color ColorOf(float rate) => Color.Lerp(new(1, 0, 0), Color.Black, rate / TargetFrameRate);

    protected override void Update()
    {
        // While time stands still there is no rate.
        rateSum += Clock.TimeScale / Clock.FrameTime;
        frameCount++;
    }

    /// <summary>Samples for as long as its object is on.</summary>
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

/*
 * Loads the build data once, then rewrites a single text with it and the frame rate at each
 * sample.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Shows the build and the current frame rate in one line.</summary>
public sealed class TechnicalInfo : FrameRateSampler
{
    private Text infoText = null!;
    private BuildData buildData = null!;

    protected override float MostFps => float.MaxValue;

    protected override void Start()
    {
        (infoText, buildData) = (SceneObject.Get<Text>()!, BuildData.Load());
        After(frequency, () => Run(CountFps()));
    }

    /// <summary>
    /// Pads the rate to two digits before the point: 7.5 becomes 07.50.
    /// </summary>
    protected override void Sampled() => infoText.Content = string.Create(CultureInfo.InvariantCulture, $"{buildData.InfoString} FPS: {currentFps:00.00}");
}

/*
 * Shows each new sample through `Sampled`, which the routine `CountFps`, run from `Start`, feeds.
 * The game state drives the results: entering `GAMEPLAY` sets `CalcAvgFps`, whose setter hides the
 * panels and starts a new count, and leaving it clears the property, whose setter shows the panels
 * with the figures gathered in between. The totals are inherited, while the number of samples is
 * kept here.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Shows the current frame rate: the lower, the redder. When the game leaves the state `GAMEPLAY`, also shows the results since the game entered it.
/// </summary>
public sealed class FPSCounter : FrameRateSampler
{
    private int sampleCount;
    private GameState currentState;

    [Authored] public Text? fpsText;
    [Authored] public Text avgFpsText = null!;
    [Authored] public Text minFpsText = null!;
    [Authored] public Text maxFpsText = null!;
    [Authored] public Text countText = null!;
    [Authored] public Text avgFpsLabel = null!;
    [Authored] public Text minFpsLabel = null!;
    [Authored] public Text maxFpsLabel = null!;
    [Authored] public Text countLabel = null!;
    [Authored] public UiAnimation bkg = null!;
    [Authored] public UiAnimation info = null!;

    public static FPSCounter? Instance => SceneSingleton<FPSCounter>.Instance;

    /// <summary>Whether samples are collected for the results. Setting false shows the results.</summary>
    public bool CalcAvgFps
    {
        get;
        set
        {
            field = value;
            if (value)
            {
                bkg.Hide();
                info.Hide();
                Forget();
                sampleCount = 0;
                Write(avgFpsText, avgFpsLabel, "", "");
                Write(minFpsText, minFpsLabel, "", "");
                Write(maxFpsText, maxFpsLabel, "", "");
                return;
            }

            bkg.Show();
            info.Show();
            // The average is the sum over the count: 180 from 3 samples gives 60. Leaving before
            // the first sample gives 0 instead of a division by zero.
            Write(avgFpsText, avgFpsLabel, Format(sampleCount == 0 ? 0 : sampleSum / sampleCount), "AvgFPS");
            Write(minFpsText, minFpsLabel, Format(Math.Max(lowestFps, 0)), "MinFPS");
            Write(maxFpsText, maxFpsLabel, Format(Math.Max(highestFps, 0)), "MaxFPS");
            Write(countText, countLabel, sampleCount.ToString(CultureInfo.InvariantCulture), "Count");
        }
    }

    protected override void Awake() => Listen(GameController.Instance.StateChanged, OnGameStateChanged);

    protected override void Start() => Run(CountFps());

    protected override void Sampled()
    {
        if (fpsText != null) (fpsText.Content, fpsText.Color) = (Format(currentFps), ColorOf(currentFps));
        // The current rate is shown in each state, but a sample enters the results only between
        // entering and leaving `GAMEPLAY`.
        if (!CalcAvgFps) return;
        Count();
        sampleCount++;
    }

    private static void Write(Text value, Text label, string number, string name) => (value.Content, label.Content) = (number, name);

    private static string Format(float rate) => rate.ToString("N0", CultureInfo.CurrentCulture);

    private void OnGameStateChanged(GameState state, object[] args)
    {
        var previousState = currentState;
        currentState = state;
        // Acts only if exactly one of the two states is `GAMEPLAY`. A change between two other
        // states leaves the shown results as they are, and a repeated `GAMEPLAY` does not restart
        // the count.
        if ((state == GameState.GAMEPLAY) != (previousState == GameState.GAMEPLAY)) CalcAvgFps = state == GameState.GAMEPLAY;
    }
}

namespace Segno.Game;

/// <summary>Shows the countdown to the next cube, and hides it when the energy is full.</summary>
public sealed class GetCubesTimer : Component
{
    private CanvasGroup? canvasGroup;
    private bool isCounting;
    private int lastSeconds = -1;
    private float secondFraction;

    [Authored] public Image Timer { get; set; } = null!;
    [Authored] public Text TimeLeftText { get; set; } = null!;

    /// <summary>The labels along the scale of the timer.</summary>
    [Authored] public Text[] timeGaps { get; set; } = [];

    private static EnergyController? Energy => EnergyController.Instance;

    protected override void Start()
    {
        canvasGroup = SceneObject.Get<CanvasGroup>();
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        if (Energy.OrNull() is { } energy) Listen(energy.OnEnergyChangedEvent, OnEnergyChanged);
        // Handles the current state now, because this component missed the event that opened the screen.
        OnGameStateChanged(GameController.Instance.CurrentState, []);
    }

    protected override void Update()
    {
        if (!isCounting || !PluginManager.IsPluginManagerReady || Energy.OrNull() is not { } energy) return;
        var seconds = energy.SecondsToNextEnergyRecharge;
        if (seconds != lastSeconds)
        {
            lastSeconds = seconds;
            secondFraction = 0;
            ShowTime(seconds);
        }

        secondFraction += Clock.RealFrameTime;
        if (energy.EnergyToFullRecharge < 1)
        {
            isCounting = false;
            GameController.Instance.Back();
            return;
        }

        Timer.FillAmount = (seconds - secondFraction) / energy.SecondsForRechargeOneEnergy;
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        isCounting = false;
        if (state != GameState.GET_CUBES || Energy.OrNull() is not { } energy) return;
        isCounting = energy.EnergyToFullRecharge >= 1 && NewGameController.Instance.CanUseEnergyTimer;
        if (!isCounting)
        {
            ShowNothing();
            return;
        }

        if (canvasGroup != null) canvasGroup.Alpha = 1;
        float seconds = energy.SecondsForRechargeOneEnergy;
        for (var i = 0; i < timeGaps.Length; i++) timeGaps[i].Content = $"{(int)(seconds - seconds / timeGaps.Length * i)}s";
    }

    // Hides the countdown when the energy is full. The screen stays open, so that the player sees the full count.
    private void OnEnergyChanged(int n)
    {
        if (Energy.OrNull() is not { } energy || n < energy.EnergyForRecharge) return;
        isCounting = false;
        ShowNothing();
    }

    private void ShowNothing()
    {
        if (canvasGroup != null) canvasGroup.Alpha = 0;
        Timer.FillAmount = 0;
        TimeLeftText.Content = "";
    }

    private void ShowTime(int seconds)
    {
        if (TimeLeftText.SceneObject.Get<TextTranslator>() is { } translator) translator.Refresh(seconds.ToString());
        else TimeLeftText.Content = "Next Recharge in : " + (seconds < 60 ? $"{seconds}s" : $"{seconds / 60}m {seconds % 60}s");
    }
}

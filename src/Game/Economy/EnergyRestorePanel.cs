namespace Segno.Game;

/// <summary>The screen on which a player without energy waits for a refill. It closes by itself as soon as the player gets cubes.</summary>
public sealed partial class EnergyRestorePanel : UiAnimation
{
    private const float BackDelay = 2;

    private bool isLeft;

    [Authored] public Text text = null!;
    [Authored] public Text addCount = null!;
    [Authored] public TextTranslator? addButtonCount;
    [Authored] public Button backButton = null!;

    /// <summary>The ring around the time. Its filled part shows the share of the waiting time that is left.</summary>
    [Authored] public Image process = null!;

    private static EnergyRestoreNewController Timer => EnergyRestoreNewController.Instance;

    public void ShowBackButton() => backButton.SceneObject.IsActive = true;

    public void CloseThis()
    {
        if (backButton.SceneObject.IsActive) GameController.Instance.Back();
    }

    /// <summary>Formats seconds as "29m 59s" or "45s".</summary>
    internal static string Format(double seconds)
    {
        var time = TimeSpan.FromSeconds(Math.Max(seconds, 0));
        return time.Minutes == 0 ? $"{time.Seconds:D2}s" : $"{time.Minutes:D2}m {time.Seconds:D2}s";
    }

    protected override void OnCreated()
    {
        if (EnergyController.Instance is { } energy) Listen(energy.OnEnergyChangedEvent, OnEnergyChanged);
        Listen(EnergyRestoreNewController.EnergyRestoreNewChanageByTime, OnRestoreTimeChanged);
        base.OnCreated();
    }

    protected override void OnEnable()
    {
        backButton.SceneObject.IsActive = false;
        After(BackDelay, ShowBackButton);
        if (!Timer.IsUseNew) return;
        OnRestoreTimeChanged(Timer.SecondsLeft);
        addCount.Content = $"+{Timer.RestoreAmount}";
        addButtonCount.OrNull()?.Refresh(addCount.Content);
    }

    private void OnRestoreTimeChanged(double seconds)
    {
        if (!Timer.IsUseNew) return;
        text.Content = seconds > 0 ? Format(seconds) : "0s";
        process.FillAmount = seconds > 0 ? (float)seconds / Math.Max(Timer.RestoreSeconds, 1) : 0;
    }

    private void OnEnergyChanged(int energy)
    {
        if (energy <= 0 || isLeft) return;
        isLeft = true;
        GameController.Instance.Back();
    }
}

namespace Segno.Game;

/// <summary>A sale of coins that lasts at most two days. No sale is planned, so only <see cref="Rehearse"/> opens one.</summary>
public sealed class GoldSalesPromotionController : Singleton<GoldSalesPromotionController>
{
    private const string FinishKey = "VZ_GoldSalesPromotionFinishFlag";
    private const int durationDays = 2;

    private DateTime? endTime;
    private double maxSeconds;
    private bool isCounting;
    private float tickTimer;

    /// <summary>Raised when it is known that no sale is open. The argument is always true.</summary>
    public Signal<bool> FinishChanged = new();

    /// <summary>Raised about once a second during a sale. The argument is the number of remaining seconds, or -1 when the sale has ended.</summary>
    public Signal<double> SecondsLeftChanged = new();

    public bool IsFinished { get; private set; }
    public bool IsOpen => isCounting;
    public double secondsLeft { get; private set; }

    public void Initialize()
    {
        CloudSave.LoadCompleteHandler += OnDataReady;
        PluginManager.WhenReady(OnDataReady);
        PopupWindowController.RegisterHandler(PopupWindowType.GoldSalesPromotion, ShowPopup, []);
    }

    public void OnDataReady()
    {
        maxSeconds = TimeSpan.FromDays(durationDays).TotalSeconds;
        Finish();
        FinishChanged.Raise(IsFinished);
    }

    public bool ShowPopup(object[] args) => false;

    public void Tick()
    {
        if (IsFinished || !isCounting || (tickTimer += Clock.FrameTime) < 1) return;
        tickTimer = 0;
        secondsLeft = endTime is { } end && end >= Clock.Now ? (end - Clock.Now).TotalSeconds : -1;
        if (secondsLeft > maxSeconds) secondsLeft = -1;
        if (secondsLeft < 0) Finish();
        SecondsLeftChanged.Raise(secondsLeft);
        if (IsFinished) FinishChanged.Raise(IsFinished);
    }

    /// <summary>Formats seconds as hours, minutes and seconds, such as "47:05:09".</summary>
    public static string Format(double seconds)
    {
        var time = TimeSpan.FromSeconds(Math.Max(seconds, 0));
        return $"{(int)time.TotalHours:D2}:{time.Minutes:D2}:{time.Seconds:D2}";
    }

    /// <summary>Starts a sale, so that a developer can test it. The game itself never starts one.</summary>
    internal void Rehearse(DateTime end)
    {
        endTime = end;
        isCounting = true;
        IsFinished = false;
        secondsLeft = (end - Clock.Now).TotalSeconds;
    }

    private void Finish()
    {
        (IsFinished, isCounting) = (true, false);
        PlayerDataStore.Instance.SetBool(FinishKey, true);
    }
}

namespace Segno.Game;

/// <summary>The counters of cubes, coins and hearts. Screens with rewards hide them and show them again.</summary>
public sealed class CountersController : Component
{
    private readonly List<UiAnimation> savedCounters = [];

    public enum CounterType { CUBES = 0, GEMS = 1, HEARTS = 2, LENGTH = 3 }

    /// <summary>The counters in the order of <see cref="CounterType"/>.</summary>
    [Authored] public UiAnimation[] counters = [];

    /// <summary>The buttons of the counters, in the order of <see cref="CounterType"/>.</summary>
    [Authored] public UiAnimation[] counterButtons = [];
    [Authored] public Image? image;

    public static CountersController? Instance => SceneSingleton<CountersController>.Instance;

    /// <summary>Hides the visible counters and remembers them for `ShowSavedCounetrs`. If `buttons` is true, hides only their buttons.</summary>
    public void HideAndSaveCounters(bool buttons)
    {
        savedCounters.Clear();
        for (var i = 0; i < counters.Length; i++)
        {
            if (!counters[i].IsShowed) continue;
            savedCounters.Add(counters[i]);
            (buttons ? counterButtons : counters)[i].Hide();
        }
    }

    public void ShowSavedCounetrs(bool hideOthers)
    {
        for (var i = 0; i < counters.Length; i++)
        {
            if (savedCounters.Contains(counters[i]))
            {
                counters[i].Show();
                counterButtons[i].Show();
            }
            else if (hideOthers)
            {
                counters[i].Hide();
            }
        }
    }

    public void ShowCounters(params ReadOnlySpan<CounterType> types)
    {
        foreach (var type in types) counters[(int)type].Show();
    }

    public void HideCounter(params ReadOnlySpan<CounterType> types) => HideCounter(false, types);

    public void HideCounter(bool buttons, params ReadOnlySpan<CounterType> types)
    {
        foreach (var type in types) (buttons ? counterButtons : counters)[(int)type].Hide();
    }

    public void ShowBG(bool show)
    {
        if (image != null) image.SceneObject.IsActive = show;
    }

    protected override void Awake() => Listen(counters[(int)CounterType.HEARTS].OnShow, OnHeartsShown);

    protected override void Start() => PluginManager.WhenReady(ShowAll);

    private void ShowAll()
    {
        foreach (var part in counters.Concat(counterButtons)) part.ShowNow();
    }

    private void OnHeartsShown()
    {
        if (!HeartsController.Instance.IsHeartsMode) HideCounter(CounterType.HEARTS);
    }
}

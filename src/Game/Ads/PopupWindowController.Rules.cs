namespace Segno.Game;

// Defines how often each type of popup may appear, and the order of the types.
public sealed partial class PopupWindowController
{
    private readonly List<PopupRule> rules = [];
    private int? interval;

    private void LoadRules()
    {
        var tables = LocalModelManager.Instance;
        if (interval is null && tables.PopuWindow_Achievement.GetAllBeans().FirstOrDefault(static row => row.IsOpen == 1) is { } pacing)
            interval = Math.Max(pacing.NumberOfPop - 1, 0);
        if (rules.Count == 0)
        {
            var rows = tables.PopuWindow_AchievementTask.GetAllBeans().Where(static row => Enum.IsDefined((PopupWindowType)row.Id));
            rules.AddRange(rows.OrderBy(static row => row.Priority).Select(static row => new PopupRule(row)));
        }

        foreach (var rule in rules) rule.Load();
    }

    private void ApplyPendingResets()
    {
        foreach (var rule in rules)
            if (pendingResets.Contains(rule.Type)) rule.Reset();
        pendingResets.Clear();
    }

    // Shows the first popup that is due and has something to show. Returns false if there is none.
    private bool ShowNext()
    {
        if (interval is not { } spacing || handlers.Count == 0) return false;
        foreach (var rule in rules) rule.IsCounted = false;
        foreach (var rule in rules)
        {
            if (!handlers.TryGetValue(rule.Type, out var handler) || rule.IsUsedUp) continue;
            if (!rule.IsDue(spacing))
            {
                rule.CountPass();
                continue;
            }

            if (!handler.Show(handler.Args))
            {
                rule.Decline();
                continue;
            }

            // Remember the panel of the popup. `popup` is null if the handler has only shown a hint, which the player need not close.
            var popup = GameController.Instance.GetPanel(GameController.Instance.CurrentState);
            if (popup != null && rule.Type != PopupWindowType.ShowOpenScreen) openPopups.Add(popup);
            rule.CountShown();
            foreach (var other in rules)
                if (other != rule) other.CountPass();
            return true;
        }

        return false;
    }

    /// <summary>The rule for one type of popup: its row in the table, and its stored counters.</summary>
    private sealed class PopupRule(PopuWindow_AchievementTask row)
    {
        private int currentPopupTime;

        private int currentInterval;

        public PopupWindowType Type { get; } = (PopupWindowType)row.Id;
        public bool IsCounted { get; set; }
        public bool IsUsedUp => IsLimited && currentPopupTime >= row.Ceiling;

        private bool IsLimited => row.Ceiling != -1;
        private string TimesKey => Type + nameof(currentPopupTime);
        private string IntervalKey => Type + nameof(currentInterval);

        public bool IsDue(int spacing) => currentPopupTime == 0 && row.FirstTimePopu != 0 || currentInterval >= spacing;

        public void Load() =>
            (currentPopupTime, currentInterval) = (PlayerDataStore.Instance.GetInt(TimesKey, 0), PlayerDataStore.Instance.GetInt(IntervalKey, 0));

        public void Reset() => Keep(0, 0);

        /// <summary>Counts a visit to the menu, once for each visit.</summary>
        public void CountPass()
        {
            if (IsCounted) return;
            IsCounted = true;
            Keep(currentPopupTime, currentInterval + 1);
        }

        /// <summary>Called when the popup was due but had nothing to show.</summary>
        public void Decline()
        {
            if (IsLimited) currentInterval++;
        }

        public void CountShown()
        {
            if (IsLimited) Keep(currentPopupTime + 1, 0);
        }

        private void Keep(int times, int passes)
        {
            (currentPopupTime, currentInterval) = (times, passes);
            PlayerDataStore.Instance.SetInt(TimesKey, times);
            PlayerDataStore.Instance.SetInt(IntervalKey, passes);
        }
    }
}

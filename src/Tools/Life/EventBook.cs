using System.Globalization;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Records when a simulated player first sees each event, and what each event pays. Reports rewards that are paid twice.</summary>
internal sealed class EventBook(Action<string> tell, Action<string> note)
{
    // Number of days after which an event is reported if it has paid nothing since the player first saw it.
    private const int MaxWay = 14;

    // The number that stands for the song event in the keys of the preferences.
    private const int SongEvent = 1501;

    // The pages of events that give rewards on their own page, each with the name of the event.
    private static readonly Dictionary<GameState, string> pages = new()
    {
        [GameState.CHESTCOLLECT_REWARD_PANEL] = "Chest",
        [GameState.NEW_DESPACITO] = "SongEvent",
        [GameState.DROP_WETER] = "Drops",
        [GameState.MusicialActPanel] = "Notes",
        [GameState.TOWER_PANEL1] = "Tower",
    };

    // The events except the chest, named after their icons in the menu. Each has a function that returns the rewards it has already given.
    private readonly Event[] events =
    [
        new("FreeSong", static () =>
            LevelsButtonsController.FreeSongLevel is { } song && LevelUnlockController.Instance.IsUnlockedPermanently(song) ? [$"{song}"] : [])
            { PaysOnlyIn = GameState.GAME_OVER },
        // The preferences still list the rewards of the song event after the event has ended.
        new("SongEvent", static () => Enumerable.Range(1, 3).Where(static stage => Preferences.Has($"Stage{stage}Reward{SongEvent}")).Select(Number)),
        new("Drops", static () => DropsWaterGameController.Instance.ActivityRotationTraining.Select(static stage => Number(stage + 1))),
        new("Tower", static () => LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Samurai) ? [$"{LevelInAppName.Samurai}"] : []),
        new("Notes", static () => Enumerable.Range(1, MusicNoteActivityManager.Instance.GetLevelRewardIndex()).Select(Number)),
    ];

    private readonly Event chest = new("Chest", static () => []);

    // All combinations of balances and received rewards that were seen since the start of the game.
    private readonly HashSet<(Wallet Wallet, string Paid)> moments = [];
    private (Wallet Wallet, string Paid) last;
    private Wallet before;
    private bool wasFull;
    private bool isStarted;
    private bool wasKilled;

    private IEnumerable<Event> All => events.Append(chest);

    public void Begin(bool wasKilled) => (isStarted, this.wasKilled) = (true, wasKilled);

    public void Take(int day, GameState place)
    {
        if (place == GameState.GAMEPLAY || !Controller.IsGameInited || EnergyController.Instance is null || LineCustomizationController.Instance is null)
            return;
        var now = Wallet.Read();
        var (isFull, hasPaid) = (ChestCollectController.Instance.IsFull(), false);
        if (wasFull && !isFull && !isStarted) Pay(chest, Number(chest.Rewards.Count + 1));
        foreach (var one in events)
        {
            string[] paid = [.. one.ReadPaid()];
            if (!isStarted)
                foreach (var reward in paid.Except(one.Paid).Where(_ => (one.PaysOnlyIn ?? place) == place)) Pay(one, reward);
            else if (wasKilled)
                foreach (var reward in one.Paid.Except(paid)) one.Rewards.Remove(reward);
            one.Paid = paid;
        }

        // After the program was killed, the balances must still match the list of received rewards. Otherwise a reward was lost or given twice. The next
        // start pays the coins that are owed, so they count as paid.
        var moment = (now with { Coins = now.Coins + CoinsController.Owed }, string.Join(' ', events.Select(static one => $"{one.Name}:{string.Join(',', one.Paid)}")));
        if (isStarted && wasKilled && !WasTrue(moment))
            tell($"Killed, the game has kept what was never true together: {now} {moment.Item2}; last was {last}");
        if (isStarted) moments.Clear();
        moments.Add(moment);
        last = moment;
        if (place == GameState.MENU || pages.ContainsKey(place)) LookAround(day, place);
        if (!hasPaid && !isStarted && now.Coins > before.Coins && pages.ContainsKey(place)) tell($"{now.Coins - before.Coins} coins came without a reward");
        before = now;
        wasFull = isFull;
        isStarted = false;

        void Pay(Event one, string reward)
        {
            hasPaid = true;
            var isBought = now.Coins < before.Coins;
            if (one.Rewards.TryGetValue(reward, out var last) && !isBought) tell($"{one.Name} has paid {reward} {last} and again on day {day}");
            note($"{one.Name} pays {reward}");
            one.Rewards[reward] = $"{(isBought ? "bought " : "")}on day {day} ({now.Since(before)}, {place})";
        }
    }

    public void Summarize(int days)
    {
        foreach (var one in All)
        {
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{one.Name}: seen on day {one.FirstSight}, {one.Rewards.Count} rewards"));
            foreach (var (reward, when) in one.Rewards) Console.WriteLine($"  {reward} {when}");
            if (one.FirstSight > 0 && one.Rewards.Count == 0 && days - one.FirstSight >= MaxWay) tell($"{one.Name} has never paid");
        }
    }

    /// <summary>Returns whether this is the screen of the lucky box or of an event that gives rewards there.</summary>
    public static bool Pays(GameState place) => place == GameState.LUCKY_BOX_ANIMNEW || pages.ContainsKey(place);

    // Returns whether balances and rewards were seen together. A start on a new day first removes the hearts above the maximum.
    private bool WasTrue((Wallet Wallet, string Paid) moment)
    {
        var max = HeartsController.Instance.MaxHearts;
        return moments.Contains(moment)
            || moment.Wallet.Hearts == max && moments.Any(seen => seen.Wallet.Hearts > max && (seen.Wallet with { Hearts = max }, seen.Paid) == moment);
    }

    private static string Number(int reward) => string.Create(CultureInfo.InvariantCulture, $"no. {reward}");

    private void LookAround(int day, GameState place)
    {
        if (!All.Any(static one => one.FirstSight == 0)) return;
        var icons = World.FindAll<EdgeIcon>();
        foreach (var one in All)
            if (one.FirstSight == 0 && (pages.GetValueOrDefault(place) == one.Name || icons.Exists(icon => icon.SceneObject.Name == one.Name)))
                one.FirstSight = day;
    }

    private sealed class Event(string name, Func<IEnumerable<string>> readPaid)
    {
        public string Name => name;
        public Func<IEnumerable<string>> ReadPaid => readPaid;
        public Dictionary<string, string> Rewards { get; } = [];
        public string[] Paid { get; set; } = [];
        public int FirstSight { get; set; }

        /// <summary>The only screen on which a new reward counts as given by the event; null if every screen counts.</summary>
        public GameState? PaysOnlyIn { get; init; }
    }
}

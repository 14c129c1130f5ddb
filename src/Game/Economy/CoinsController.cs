using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>The wallet of coins, and the missions that fill it.</summary>
public sealed partial class CoinsController : Singleton<CoinsController>
{
    private const string coinsDateKey = "currentCoins";
    private const string coinsIniatializedBeforeKey = "coinsIniatializedBefore";
    private const string coinsSystemRewardsKey = "VZ_COINS_SYSTEM_REWARDS";
    private const string coinsSystemRepetitionsKey = "VZ_COINS_SYSTEM_REPETITIONS";
    private const string coinsAtStart = "VZ_COINS_AT_START";
    private const double HastyPress = 0.3;
    private const string RedDotKey = "isShowRedByCoinVideo";

    /// <summary>Coins were spent: whoever sells for the source hands out the goods. With the balance that is left.</summary>
    public Signal<ConsumeSources, int> CoinsCounterChange = new();

    /// <summary>The balance that the counters are to show.</summary>
    public Signal<int> CoinsCounterChangeEvent = new();

    private int _coins = -1;
    private double nextPurchase;

    public int coinsAtStartValue { get; private set; } = 225;

    /// <summary>The balance, never below 0.</summary>
    public int Coins
    {
        get
        {
            if (_coins >= 0) return _coins;
            if (Store.GetBool(coinsIniatializedBeforeKey, false)) return _coins = StoredCoins;
            Store.SetBool(coinsIniatializedBeforeKey, true);
            Store.SetInt(coinsDateKey, 0);
            return _coins = 0;
        }
        set
        {
            if (value == _coins) return;
            _coins = Math.Max(value, 0);
            Store.SetInt(coinsDateKey, _coins);
        }
    }

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    private static int StoredCoins => Math.Max(Store.GetInt(coinsDateKey, 0), 0);

    public void Init() { }

    public void OnStartCall() => Routine.RunForever(ReadSettings());

    public void IncreaseCoins(int count, ProduceSources source, bool refreshCounters)
    {
        Coins = int.CreateSaturating((long)Coins + count);
        EventsSender.ProduceCurrencyReport(count, source, Coins);
        if (refreshCounters) RefreshCounter();
    }

    /// <summary>For players who came before there were coins.</summary>
    internal void TakeGift(int count) => IncreaseCoins(count, ProduceSources.OldGamersGetCoins, true);

    /// <summary>
    /// Sells something: gives it, and only then takes its price. Both are stored together, and where there was nothing to give, nothing is taken. A
    /// player who is short is led to the coin store, and the second press of a hasty finger buys nothing.
    /// <code>CoinsController.Instance.TryBuy(300, ConsumeSources.BuyTowerTicket, FillTickets);</code>
    /// </summary>
    /// <param name="give">False when the player got nothing. Goods that a listener of <see cref="CoinsCounterChange"/> hands out for the source are
    /// given by that listener; then the callback only tells whether there is something to give.</param>
    public bool TryBuy(int price, ConsumeSources source, Func<bool> give)
    {
        if (Clock.RealTime < nextPurchase) return false;
        if (Coins < price)
        {
            GameController.Instance.ChangeState(GameState.COINS_STORE);
            return false;
        }

        if (!give()) return false;
        nextPurchase = Clock.RealTime + HastyPress;
        DecreaseCoins(price, source, true);
        return true;
    }

    /// <summary>For purchases there is <see cref="TryBuy"/>. Callers compare the price with the
    /// balance first: one that is too high empties the wallet.</summary>
    public void DecreaseCoins(int count, ConsumeSources source, bool refreshCounters)
    {
        Coins = int.CreateSaturating((long)Coins - count);
        EventsSender.ConsumeCurrencyReport(count, source, Coins);
        if (refreshCounters) RefreshCounter();
        CoinsCounterChange.Raise(source, Coins);
    }

    public void RefreshCounter() => OnCoinsCounterChange(Coins);

    /// <summary>After the stored balance has changed behind the wallet's back.</summary>
    public void RefreshCoins()
    {
        _coins = StoredCoins;
        RefreshCounter();
    }

    public void OnCoinsCounterChange(int c) => CoinsCounterChangeEvent.Raise(c);

    /// <summary>Whether the coin button still draws attention to its video.</summary>
    public void SetRedDotStatus(bool show) => Store.SetBool(RedDotKey, show);

    public bool GetRedDotStatus() => Store.GetBool(RedDotKey, true);

    private IEnumerator ReadSettings()
    {
        CloudSave.LoadCompleteHandler += RefreshCoins;
        yield return Wait.NextFrame;
        PayOwedMissions();
        RefreshCounter();
        while (!PluginManager.IsPluginManagerReady) yield return Wait.EndOfFrame;
        coinsAtStartValue = GameUtils.GetRemoteParameter(coinsAtStart, coinsAtStartValue);
        ReadList(coinsSystemRewardsKey, coinsRewards, lowest: 0);
        ReadList(coinsSystemRepetitionsKey, coinsRepetitions, lowest: 1);
        RefreshCoins();
    }

    // Values that the text lacks, or has wrong, stay as they are.
    private static void ReadList(string key, int[] values, int lowest)
    {
        foreach (var (i, value) in TextList.Numbers<int>(GameUtils.GetRemoteParameter(key, "")).Take(values.Length).Index())
            if (value >= lowest) values[i] = value.Value;
    }
}

using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>The player's coins, and the missions that earn them.</summary>
public sealed partial class CoinsController : Singleton<CoinsController>
{
    /// <summary>The key of the stored number of coins.</summary>
    internal const string coinsDateKey = "currentCoins";

    private const string coinsIniatializedBeforeKey = "coinsIniatializedBefore";
    private const string coinsSystemRewardsKey = "VZ_COINS_SYSTEM_REWARDS";
    private const string coinsSystemRepetitionsKey = "VZ_COINS_SYSTEM_REPETITIONS";
    private const string coinsAtStart = "VZ_COINS_AT_START";
    private const double DoublePressGuard = 0.3;
    private const string RedDotKey = "isShowRedByCoinVideo";

    /// <summary>
    /// Raised after coins were spent, with the purpose and the new balance. For some purposes, a listener gives the player the goods.
    /// </summary>
    public Signal<ConsumeSources, int> CoinsCounterChange = new();

    /// <summary>Raised with the number of coins when the coin counters must be refreshed.</summary>
    public Signal<int> CoinsCounterChangeEvent = new();

    private int _coins = -1;
    private double nextPurchase;

    public int coinsAtStartValue { get; private set; } = 225;

    /// <summary>The number of coins that the player has; never below 0.</summary>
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

    /// <summary>Adds the coins of the <see cref="CoinsAtStartPopup"/>.</summary>
    internal void TakeGift(int count) => IncreaseCoins(count, ProduceSources.OldGamersGetCoins, true);

    /// <summary>
    /// Sells something: calls `give`, then takes the price. Players with too few coins are led to the coin store. A second press shortly after a
    /// purchase is ignored.
    /// <code>CoinsController.Instance.TryBuy(300, ConsumeSources.BuyTowerTicket, () => FillTickets(tower));</code>
    /// </summary>
    /// <param name="give">Gives the goods; returns false if the player got nothing. If a listener of <see cref="CoinsCounterChange"/> gives the
    /// goods, the callback only returns whether there is something to give.</param>
    public bool TryBuy(int price, ConsumeSources source, Func<bool> give)
    {
        if (Clock.RealTime < nextPurchase) return false;
        if (Coins < price)
        {
            GameController.Instance.ChangeState(GameState.COINS_STORE);
            return false;
        }

        if (!give()) return false;
        nextPurchase = Clock.RealTime + DoublePressGuard;
        DecreaseCoins(price, source, true);
        return true;
    }

    /// <summary>Takes coins from the balance, which never falls below 0. Use <see cref="TryBuy"/> for purchases.</summary>
    public void DecreaseCoins(int count, ConsumeSources source, bool refreshCounters)
    {
        Coins = int.CreateSaturating((long)Coins - count);
        EventsSender.ConsumeCurrencyReport(count, source, Coins);
        if (refreshCounters) RefreshCounter();
        CoinsCounterChange.Raise(source, Coins);
    }

    public void RefreshCounter() => OnCoinsCounterChange(Coins);

    /// <summary>Reads the stored number of coins again. Call this after the stored number was changed directly.</summary>
    public void RefreshCoins()
    {
        _coins = StoredCoins;
        RefreshCounter();
    }

    public void OnCoinsCounterChange(int c) => CoinsCounterChangeEvent.Raise(c);

    /// <summary>Stores whether a red dot should point to the video for coins. No button reads this value at present.</summary>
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

    // Reads numbers from a setting into `values`. Missing and invalid entries keep their current values.
    private static void ReadList(string key, int[] values, int lowest)
    {
        foreach (var (i, value) in TextList.Numbers<int>(GameUtils.GetRemoteParameter(key, "")).Take(values.Length).Index())
            if (value >= lowest) values[i] = value.Value;
    }
}

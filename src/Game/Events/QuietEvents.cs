namespace Segno.Game;

/// <summary>The anniversary event; it does not run.</summary>
public sealed class AnniversaryEventController : Singleton<AnniversaryEventController>
{
    public int currentItemId = -1;

    public bool IsOpen() => false;
    public void SetStageOpen(int stage, bool open) { }
    public void Prepare() { }
}

/// <summary>Towers of levels that are played one after the other; none is open.</summary>
public sealed class TowerController : Singleton<TowerController>
{
    public static TowerName CurrentTower => TowerName.None;

    public bool InTowerRun => false;
    public bool IsTowerOpen(TowerName tower) => false;
    public TowerName GetOpenTower() => TowerName.None;
    public TowerName GetTowerOfLevel(LevelInAppName level) => TowerName.None;
    public int GetSamuraiPhase() => 0;
    public int GetTicketCount(TowerName tower) => 0;
    public int GetRunningLevelIndex(TowerName tower) => 0;

    /// <summary>-1 when all levels are done.</summary>
    public int GetValidRunningLevelIndex(TowerName tower) => -1;
    public LevelInAppName GetRunningLevel(TowerName tower) => LevelInAppName.LENGTH;
    public void EnterLevel(LevelInAppName level, bool towerRun) { }

    public void Initialize() { }
}

/// <summary>A sale of coins for a limited time; it is over.</summary>
public sealed class GoldSalesPromotionController : Singleton<GoldSalesPromotionController>
{
    public Signal<bool> SaleFinished = new();

    public bool IsFinished => true;

    public void Initialize() { }
    public void Tick() { }
}

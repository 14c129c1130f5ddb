namespace Segno.Game;

/// <summary>The anniversary event; it does not run.</summary>
public sealed class AnniversaryEventController : Singleton<AnniversaryEventController>
{
    public int currentItemId = -1;

    public bool IsOpen() => false;
    public void SetStageOpen(int stage, bool open) { }
    public void Prepare() { }
}

/// <summary>A sale of coins for a limited time; it is over.</summary>
public sealed class GoldSalesPromotionController : Singleton<GoldSalesPromotionController>
{
    public Signal<bool> SaleFinished = new();

    public bool IsFinished => true;

    public void Initialize() { }
    public void Tick() { }
}

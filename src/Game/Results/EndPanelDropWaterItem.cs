namespace Segno.Game;

/// <summary>The gems of the drops on the result.</summary>
public sealed class EndPanelDropWaterItem : EndPanelEventItem
{
    [Authored] public SpecialGiftCentent gems = null!;

    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    protected override void Awake()
    {
        base.Awake();
        Listen(Drops.OnDropsWaterCountChange, _ => Refresh());
    }

    protected override void Refresh() => ShowLook(Drops.CurrentSpecialGemsCount >= Drops.MaxSpecialGemsCount);

    protected override void OnClickItem() => gems.OnClick();

    internal static SceneObject MakeAll()
    {
        var row = SceneObject.Rect("Events");
        row.Add<RowLayout>(static layout => layout.FitsContent = true);
        // A season's gifts take the whole place.
        if (SpecialGiftController.Instance.isEventAvailable) return row;
        if (EndPanelActivityItem.IsOldEventOpen) Make<EndPanelActivityItem>(row, Icon.Piece);
        else if (Drops.IsOpenSpecialActivity()) MakeDrops(row);
        else if (SongEventOffer.IsRunning) Make<EndPanelActivityItem>(row, Icon.Piece);
        else if (TowerController.Instance is { InTowerRun: false, OpenPanel: not null }) Make<TowerButtonEndPanel>(row, Icon.Tower);
        row.IsActive = row.Children.Count > 0;
        return row;
    }

    private static void MakeDrops(SceneObject row)
    {
        var item = Make<EndPanelDropWaterItem>(row, Icon.Drop);
        item.gems = item.progressText.SceneObject.Add<SpecialGiftCentent>(gems =>
            (gems.tipsData, gems.tipsDataRTran) = (item.progressText, item.progressText.SceneObject.RectTransform));
    }
}

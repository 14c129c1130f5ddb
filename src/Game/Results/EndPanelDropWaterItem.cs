namespace Segno.Game;

/// <summary>Shows the progress of the drops event on the result screen.</summary>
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
        // The gifts of a season fill the whole row, so add no event.
        if (SpecialGiftController.Instance.isEventAvailable) return row;
        if (EndPanelActivityItem.IsOldEventOpen) Make<EndPanelActivityItem>(row, Icon.Piece);
        else FindEvent()?.Invoke(row);
        row.IsActive = row.Children.Count > 0;
        return row;
    }

    // The result has room for only one event. Prefers an event that gained something in this run, and then the event that ends first.
    private static Action<SceneObject>? FindEvent()
    {
        var tower = TowerController.Instance;
        (bool IsOpen, bool HasGained, DateTime? End, Action<SceneObject> Make)[] events =
        [
            (Drops.IsOpenSpecialActivity(), Drops.GetIncreaseTemp() > 0, Drops.EndTime, MakeDrops),
            (SongEventOffer.IsRunning, ActivityController.Instance.getDespactioActivity()?.HasGainedInRun == true, null,
                static row => Make<EndPanelActivityItem>(row, Icon.Piece)),
            (tower.OpenPanel is not null && (!tower.InTowerRun || tower.HasClimbedInRun), tower.HasClimbedInRun, tower.GetEnd(tower.GetOpenTower()),
                static row => Make<TowerButtonEndPanel>(row, Icon.Tower)),
        ];
        return events.Where(static entry => entry.IsOpen)
            .OrderByDescending(static entry => entry.HasGained).ThenBy(static entry => entry.End ?? DateTime.MaxValue).FirstOrDefault().Make;
    }

    private static void MakeDrops(SceneObject row)
    {
        var item = Make<EndPanelDropWaterItem>(row, Icon.Drop);
        item.gems = item.progressText.SceneObject.Add<SpecialGiftCentent>(gems =>
            (gems.tipsData, gems.tipsDataRTran) = (item.progressText, item.progressText.SceneObject.RectTransform));
    }
}

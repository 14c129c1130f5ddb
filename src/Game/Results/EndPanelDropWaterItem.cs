namespace Segno.Game;

/// <summary>Shows the gems of the drop event on the result screen.</summary>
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

    // Selects the event for the result, which has room for only one event. An event that gained something in this run has priority over other open
    // events. If several events are left, the event that ends first is shown.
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

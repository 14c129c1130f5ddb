using System.Globalization;

namespace Segno.Game;

/// <summary>The gems of the drops on the result.</summary>
public sealed class EndPanelDropWaterItem : EndPanelEventItem
{
    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    protected override void Awake()
    {
        base.Awake();
        Listen(Drops.OnDropsWaterCountChange, _ => Refresh());
    }

    protected override void Refresh()
    {
        var (count, most) = (Drops.CurrentSpecialGemsCount, Drops.MaxSpecialGemsCount);
        ShowLook(count >= most);
        progressText.Content = string.Format(CultureInfo.CurrentCulture, Translator.GetString("FO Progress"), Math.Min(count, most), most);
    }

    protected override void OnClickItem() => GameController.Instance.ChangeState(GameState.DROP_WETER);

    internal static SceneObject MakeAll()
    {
        var row = SceneObject.Rect("Events");
        row.Add<RowLayout>(static layout => layout.FitsContent = true);
        if (Drops.IsOpenSpecialActivity()) Make<EndPanelDropWaterItem>(row, Icon.Drop);
        else if (SongEventOffer.IsRunning) Make<EndPanelActivityItem>(row, Icon.Piece);
        else if (TowerController.Instance is { InTowerRun: false, OpenPanel: not null }) Make<TowerButtonEndPanel>(row, Icon.Tower);
        row.IsActive = row.Children.Count > 0;
        return row;
    }
}

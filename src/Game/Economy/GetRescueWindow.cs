using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

/// <summary>Sells revives for the next run, or after a run the path to tap along. Who hears of the purchase hands it out.</summary>
public sealed class GetRescueWindow : Component
{
    [Authored] public Text price { get; set; } = null!;

    /// <summary>It belongs to a result.</summary>
    [Authored] public bool isEndPanel { get; set; }

    private int Price => isEndPanel ? LevelStartHintRescueModel.Instance.EndHintPrice : LevelStartHintRescueModel.Instance.RescuePrice;

    [SceneCallable] public void OnClickBuy() => CoinsController.Instance.TryBuy(Price, isEndPanel ? ConsumeSources.EndOpenHintPath : ConsumeSources.BuyRescue);

    [SceneCallable] public void OnClickNo() => SceneObject.IsActive = false;

    protected override void Start() => price.Content = Price.ToString();
}

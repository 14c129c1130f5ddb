namespace Segno.Game;

/// <summary>Shows the remaining time of a coin sale. Hidden if no sale is open when the object becomes active.</summary>
public sealed class GoldSalesPromotionTime : Component
{
    [Authored] public Text? text;

    private static GoldSalesPromotionController Sale => GoldSalesPromotionController.Instance;

    protected override void Awake()
    {
        if (text == null) text = SceneObject.Get<Text>();
    }

    protected override void OnEnable()
    {
        if (!Sale.IsOpen || Sale.IsFinished)
        {
            SceneObject.IsActive = false;
            return;
        }

        Listen(Sale.SecondsLeftChanged, OnSecondsLeftChanged);
        OnSecondsLeftChanged(Sale.secondsLeft);
    }

    private void OnSecondsLeftChanged(double seconds)
    {
        if (text != null) text.Content = GoldSalesPromotionController.Format(seconds);
        if (seconds == -1) Sale.SecondsLeftChanged.Remove(OnSecondsLeftChanged);
    }
}

/*
 * Builds the shield button and fills the fields that the behaviour half of the class works with.
 * Clicks go through the help button to Clicked, the count label refreshes itself through its own
 * InstantRevivalCounter, and the flight node is replayed whenever a shield is raised or put back.
 */
namespace Segno.Game;

public sealed partial class InstantRevivalUseButton
{
    private const float FlightSeconds = 0.7f;

    internal static SceneObject Build()
    {
        var root = SceneObject.Rect("Shield");
        root.Add<UiAnimation>(static animation => (animation.fadeInOut, animation.ShowHideDuration) = (true, Style.Quick));
        // The click handler is created before the component exists, so it captures this variable,
        // which stays null until Add returns; a click before that does nothing.
        InstantRevivalUseButton? use = null;
        var button = root.AddHelp(Icon.Shield, "Shield", () => use.OrNull()?.Clicked(), HelpButton.RowWidth).SceneObject;
        var ring = button.AddRing();
        var number = button.AddNumber(ring);
        number.SceneObject.Add<InstantRevivalCounter>(counter => counter.instantRevivalCounter = number);
        use = button.Add<InstantRevivalUseButton>(made =>
        {
            made.usedIndicator = ring.SceneObject;
            // Keeps the sign's parent node, so switching IsActive hides everything under it
            // together with the icon.
            made.plusObject = button.AddSign(Icon.Clock).SceneObject.Parent!;
            made.consumeAnim = AddFlight(button);
            // Has to sit below the button, because Awake searches there for the WatchVideoBtn.
            var offer = button.AddSign(Icon.Video).SceneObject.Parent!;
            offer.Add<WatchVideoBtn>(static video => video.RewardType = WatchVideoRewardType.INSTANT_REVIVAL);
        });
        return root;
    }

    private static AnimContainer AddFlight(SceneObject button)
    {
        var flight = button.AddNode("Flight");
        flight.AddLabel("", bold: true, color: Style.AccentText);
        flight.Add<CanvasGroup>(static group => group.Alpha = 0);
        // The position step must stay first: PlayConsumeAnim writes its start and end into
        // anims[0]. The fade is joined to it and lasts equally long.
        return flight.Add<AnimContainer>(static made => made.anims =
        [
            new() { animType = AnimContainer.AnimType.LocalPosition, duration = FlightSeconds, animEase = Style.Landing },
            new()
            {
                animType = AnimContainer.AnimType.FadeImageOrGroup,
                addType = AnimContainer.AddType.Join,
                startValue = new(0, 0, 1),
                duration = FlightSeconds,
                animEase = Ease.InCubic
            },
        ]);
    }
}

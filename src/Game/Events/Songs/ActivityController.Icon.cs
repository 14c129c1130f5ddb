/*
 * Builds the menu icon with callbacks that read the controller's state at each call, so the icon
 * keeps no copy of it.
 */
namespace Segno.Game;

// The icon in the menu that opens the song event.
public sealed partial class ActivityController
{
    private static bool IsSongEventOpen => TaskSwitching && Instance.getActivityType() == SpecialEventType.NEWDESPACTIO_ACTIVITY;

    internal static SceneObject MakeIcon() => EdgeIcon.Make("SongEvent", Icon.Piece, GameState.NEW_DESPACITO, static icon =>
    {
        icon.IsDue = static () => IsSongEventOpen;
        // False while there is no activity object, because the pattern rejects null.
        icon.IsRewardWaiting = static () =>
            Instance.getDespactioActivity() is { } songEvent && (songEvent.HasRewardToClaim() || songEvent.IsPrizeWaiting);
    });
}

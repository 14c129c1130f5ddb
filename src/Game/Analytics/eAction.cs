namespace Segno.Game;

/// <summary>The events in reports about the crown chest: a page was shown, or the player clicked.</summary>
public enum eAction
{
    action_none = 0,
    action_show = 1,
    action_click = 2,
}

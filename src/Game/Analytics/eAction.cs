namespace Segno.Game;

/// <summary>What a report about the crown chest tells: a page was shown, or the player clicked.</summary>
public enum eAction
{
    action_none = 0,
    action_show = 1,
    action_click = 2,
}

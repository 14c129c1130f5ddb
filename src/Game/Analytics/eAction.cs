namespace Segno.Game;

/// <summary>The player's actions with the crown chest.</summary>
public enum eAction
{
    action_none = 0,
    action_show = 1,
    action_click = 2,
}

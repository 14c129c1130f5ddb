namespace Segno.Game;

/// <summary>The kinds of events in reports about the crown chest.</summary>
public enum eAction
{
    action_none = 0,
    action_show = 1,
    action_click = 2,
}

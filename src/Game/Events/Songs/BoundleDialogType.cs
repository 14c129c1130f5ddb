namespace Segno.Game;

/// <summary>The dialogs of the menu for new content.</summary>
public enum BoundleDialogType
{
    NONE_DIALOG = 0,
    NEW_LEVEL_DIALOG = 1,
    FOOTBALL_ACTIVITY_DIALOG = 2,
    TRY_PLAY_DIALOG = 3,
    FADED_ACTIVITY_DIALOG = 4,
    DESPACITO_ACTIVITY_DIALOG = 5,
    TRY_PLAY_DUCK_DIALOG = 6,
    FORCE_BOUNDLE_DIALOG = 7,
}

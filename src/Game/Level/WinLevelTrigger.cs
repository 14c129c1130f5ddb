/*
 * A trigger with two finish settings; going straight is the default.
 */
namespace Segno.Game;

/// <summary>The finish.</summary>
public sealed class WinLevelTrigger : Trigger
{
    [Authored] public bool GoStraightAtTheEnd = true;
    [Authored] public bool DisableInput;
}

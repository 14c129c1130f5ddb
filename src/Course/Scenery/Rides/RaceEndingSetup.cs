namespace Segno.Game;

/// <summary>Hides the line's head and the newest part of its tail at the trigger time in the song.</summary>
public sealed class RaceEndingSetup : TimeAnimator
{
    private const int SeenPieces = 20;

    private List<Renderer> Lines = [];

    /// <summary>Shows the line again. Call this at each reset, because the pieces of the tail are used again.</summary>
    [SceneCallable]
    public void ResetEnding()
    {
        Lines.SwitchAll(true);
        Lines = [];
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        if (GameCharacter.Instance is not { } line) return;
        ResetEnding();
        var tail = line.LiveLines.FindAll<Renderer>();
        Lines = [.. tail[Math.Max(tail.Count - SeenPieces, 0)..], .. line.HeroObject.Head.FindAll<Renderer>()];
        Lines.SwitchAll(false);
    }

    // Shows the line again, because it outlives the level.
    protected override void OnDisable()
    {
        ResetEnding();
        base.OnDisable();
    }
}

namespace Segno.Game;

/// <summary>At its moment the line vanishes: its head, and what one sees of its tail.</summary>
public sealed class RaceEndingSetup : TimeAnimator
{
    private const int SeenPieces = 20;

    private List<Renderer> Lines = [];

    /// <summary>Needed at each reset: the tail is used again.</summary>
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

    // The line outlives the level.
    protected override void OnDisable()
    {
        ResetEnding();
        base.OnDisable();
    }
}

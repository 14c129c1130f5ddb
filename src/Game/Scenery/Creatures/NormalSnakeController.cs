namespace Segno.Game;

/// <summary>A chain of pieces that follow each other along the way that the first one has gone.</summary>
[ForLevels]
public sealed class NormalSnakeController : Component
{
    private List<NormalSnakeTailPart> tails = [];
    private Vector3 tailPlace;
    private Quaternion startTurn;

    [Authored] public Transform? Head;

    /// <summary>Above the pieces; while they follow it hangs in the world, not on the head.</summary>
    [Authored] public Transform? TailParts;

    public bool isPlaying { get; private set; }

    [SceneCallable]
    public void Play()
    {
        isPlaying = true;
        if (TailParts != null) TailParts.SceneObject.SetParent(SceneObject.Root);
        // Behind a crown the head has turned by now, and the first piece with it.
        var turn = TimeAnimator.Lateness > 0 ? startTurn : Transform.Rotation;
        foreach (var piece in tails)
        {
            piece.Play();
            piece.Transform.Rotation = piece.NextPart == null ? Transform.Rotation : turn;
        }
    }

    /// <summary>Behind a line that has been killed the pieces go on. Cleared, they are back at their place.</summary>
    [SceneCallable]
    public void Stop(bool clear)
    {
        isPlaying = false;
        if (clear && TailParts != null)
        {
            TailParts.SceneObject.SetParent(SceneObject);
            TailParts.LocalPosition = tailPlace;
        }

        if (GameCharacter.Instance.OrNone()?.HeroObject.KilledBy == null) StopTail(clear);
    }

    [SceneCallable]
    public void StopTail(bool clear)
    {
        foreach (var piece in tails)
        {
            piece.Stop();
            if (!clear) continue;
            piece.Reset();
            piece.Transform.Rotation = Transform.Rotation;
        }
    }

    protected override void Start()
    {
        tails = SceneObject.FindAll<NormalSnakeTailPart>();
        startTurn = Transform.Rotation;
        if (TailParts != null) tailPlace = TailParts.LocalPosition;
        for (var i = 1; i < tails.Count; i++) tails[i].NextPart = tails[i - 1];
    }
}

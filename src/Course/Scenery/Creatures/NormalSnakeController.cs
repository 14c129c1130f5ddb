namespace Segno.Game;

/// <summary>A snake of several pieces. Each piece follows the piece ahead.</summary>
[ForLevels]
public sealed class NormalSnakeController : Component
{
    private List<NormalSnakeTailPart> tails = [];

    [Authored] public Transform? Head;

    /// <summary>Parent of the pieces. While the snake moves, this parent is attached to the topmost object of the tree instead of the snake.</summary>
    [Authored] public Transform? TailParts;

    public bool isPlaying { get; private set; }

    [SceneCallable]
    public void Play()
    {
        isPlaying = true;
        if (TailParts != null) TailParts.SceneObject.SetParent(SceneObject.Root);
        foreach (var piece in tails)
        {
            piece.Play();
            piece.Transform.Rotation = Transform.Rotation;
        }
    }

    /// <summary>Stops the pieces and, with `clear`, moves them to the snake's position. If an obstacle has killed the line, the pieces do not stop.</summary>
    [SceneCallable]
    public void Stop(bool clear)
    {
        isPlaying = false;
        if (clear && TailParts != null)
        {
            TailParts.SceneObject.SetParent(SceneObject);
            TailParts.LocalPosition = Vector3.Zero;
        }

        if (GameCharacter.Instance.OrNull()?.HeroObject.KilledBy == null) StopTail(clear);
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
        for (var i = 1; i < tails.Count; i++) tails[i].NextPart = tails[i - 1];
    }
}

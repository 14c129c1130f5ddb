namespace Segno.Game;

/// <summary>A chain of pieces that follow the path of the first piece.</summary>
[ForLevels]
public sealed class NormalSnakeController : Component
{
    private List<NormalSnakeTailPart> tails = [];

    [Authored] public Transform? Head;

    /// <summary>Parent of the pieces. While they follow, it is attached to the root of the scene instead of this object.</summary>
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

    /// <summary>
    /// Stops the chain. If an obstacle killed the line, the pieces continue to move. Otherwise they stop, and with `clear` return to the origin of
    /// their parent.
    /// </summary>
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

namespace Segno.Game;

/// <summary>A paper trail that unfolds behind a flying object (`target`).</summary>
[ForLevels]
public sealed class PaperLine : Component
{
    private PaperPiece[] pieces = [];
    private bool _started;

    [Authored] public Transform? target;

    [SceneCallable] public void StartLine() => _started = true;

    [SceneCallable] public void StopLine() => _started = false;

    /// <summary>Hides the whole trail and removes its target. Set a new target before the next start.</summary>
    [SceneCallable]
    public void ClearLine()
    {
        StopLine();
        target = null;
        foreach (var piece in pieces) piece.Hide();
    }

    protected override void Start() => pieces = [.. SceneObject.FindAll<PaperPiece>()];

    protected override void Update()
    {
        if (!_started || target == null) return;
        var place = target.Position;
        foreach (var piece in pieces) piece.Follow(place);
    }
}

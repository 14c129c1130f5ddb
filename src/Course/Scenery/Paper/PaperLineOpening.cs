namespace Segno.Game;

/// <summary>Opens a row of paper flaps one after another.</summary>
[ForLevels]
public sealed class PaperLineOpening : Component
{
    private Quaternion[] startRotations = [];
    private Sequence? animations;

    [Authored] public PaperPart[] parts = [];

    /// <summary>Opens the flaps, always from the beginning.</summary>
    [SceneCallable]
    public void Play()
    {
        Stop();
        animations = Tween.Sequence(this);
        foreach (var part in parts) animations.Append(Tween.LocalRotation(this, part.paper, part.endRot, part.duration));
        animations.OnComplete(ClearTweens);
    }

    [SceneCallable]
    public void Stop()
    {
        ClearTweens();
        Restart();
    }

    /// <summary>Closes all flaps, but does not stop a running animation.</summary>
    [SceneCallable]
    public void Restart()
    {
        foreach (var (part, start) in parts.Zip(startRotations)) part.paper.LocalRotation = start;
    }

    /// <summary>Stops the flaps where they are.</summary>
    [SceneCallable]
    public void ClearTweens()
    {
        animations?.Kill();
        animations = null;
    }

    protected override void Awake() => startRotations = [.. parts.Select(static part => part.paper.LocalRotation)];

    protected override void OnDestroy() => ClearTweens();

    /// <summary>A paper flap, its rotation when it is open, and the seconds that it needs to open.</summary>
    [IgnoredMembers("startRotation")]
    public record struct PaperPart(Transform paper, Quaternion endRot, float duration);
}

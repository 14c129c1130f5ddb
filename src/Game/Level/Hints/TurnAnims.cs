namespace Segno.Game;

/// <summary>
/// Animates scenery at the marks on the line's path (<see cref="GuideLineShift"/>): one object at the mark, one at the line, and mounds that rise from the
/// ground.
/// </summary>
[ForLevels]
public sealed class TurnAnims : Component
{
    private const float SunkHeight = -0.15f;
    private const float RiseSeconds = 2;

    // A mound plays its own animation when the line is this many marks ahead of the mound.
    private const int Echo = 4;

    /// <summary>Animators that play at the marks. The first entry belongs to the second mark. Entries can be null.</summary>
    [Authored] public List<Animator?> turnPassAnims = [];
    [Authored] public List<Animator?> turnTapAnims = [];

    /// <summary>
    /// The mounds, one for each mark on the line's path. A mound rises at the time of its mark. Mounds up to the first mark of a run are up from the start.
    /// </summary>
    [Authored] public List<Animator?> snowAnim = [];

    /// <summary>Resets all animations and sets the heights of the mounds (`snowAnim`).</summary>
    public void Reset(LevelBase? level)
    {
        foreach (var piece in turnPassAnims.Concat(turnTapAnims)) Switch(piece, isOn: false);
        var firstMark = GuideLineShift.Instance?.FirstMark(level.OrNull() ?? LevelsController.FocusedOrCurrentLevel) ?? 1;
        for (var i = 0; i < snowAnim.Count; i++)
        {
            if (snowAnim[i].OrNull() is not { } mound) continue;
            Tween.KillAll(mound.Transform);
            mound.ShowDefault(plays: false);
            mound.Transform.LocalPosition = mound.Transform.LocalPosition with { Y = i <= firstMark ? 0 : SunkHeight };
        }
    }

    public void OnTurnTapAnims()
    {
        Log.Info("Animating tpas");
        if (GameCharacter.Instance is { } line) Play(turnTapAnims, line.GetPosition);
    }

    public void OnTurnPassAnims()
    {
        if (GuideLineShift.Instance is not { } guide) return;
        if (Play(turnPassAnims, guide.GetTapPosition(guide.GetIndex()))) Log.Info("Animating pass");
        if (snowAnim.ElementAtOrDefault(guide.GetIndex() - Echo).OrNull() is not { } mound) return;
        mound.ShowDefault(plays: true);
    }

    public void OnTimePassAnim()
    {
        if (snowAnim.ElementAtOrDefault(GuideLineShift.Instance?.GetIndex() ?? -1).OrNull() is not { } mound) return;
        Log.Info("Animating pass");
        Tween.LocalPosition(this, mound.Transform, default, RiseSeconds, Axes.Y);
    }

    protected override void OnEnable()
    {
        Listen(LevelBase.LevelResetedEvent, Reset);
        Reset(null);
        if (GuideLineShift.Instance is not { } guide) return;
        Listen(guide.OnTurnPassAnims, OnTurnPassAnims);
        Listen(guide.OnTurnTapAnims, OnTurnTapAnims);
        Listen(guide.OnTimePassAnims, OnTimePassAnim);
    }

    // Moves the object for the current mark to `place` and plays its animation. Returns false if the mark has no object.
    private static bool Play(List<Animator?> pieces, Vector3 place)
    {
        if (pieces.ElementAtOrDefault((GuideLineShift.Instance?.GetIndex() ?? 0) - 1).OrNull() is not { } piece) return false;
        piece.Transform.Position = place with { Y = 0 };
        Switch(piece, isOn: true);
        return true;
    }

    private static void Switch(Animator? piece, bool isOn)
    {
        if (piece == null) return;
        foreach (var part in piece.SceneObject.FindAll<MeshRenderer>()) part.IsEnabled = isOn;
        piece.ShowDefault(isOn);
    }
}

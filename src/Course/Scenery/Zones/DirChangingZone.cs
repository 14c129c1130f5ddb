namespace Segno.Game;

/// <summary>Reverses both directions of the line once, when the line turns in this area.</summary>
public sealed class DirChangingZone : Zone
{
    /// <summary>Measures how late the line turned. The line's speed then corrects this delay; null for no correction.</summary>
    [Authored] public DirChangingZoneDelayShifting? twinScript;

    protected override void ApplyEffect()
    {
        if (GameCharacter.Instance is not { } line) return;
        var frame = Maths.ToEuler(line.GetOffsetVecRot());
        line.SetOffsetVecRot(Maths.FromEuler(frame with { Y = frame.Y + 180 }));
        StopWatching();
        SpeedRegulator.Instance?.SpeedUp(twinScript.OrNull()?.timeDelta ?? 0);
    }

    protected override void OnHeroDied()
    {
        if (GameCharacter.Instance is { } line)
        {
            line.SetOffsetVecRot(Quaternion.Identity);
            line.ChangeSpeed(Hero.SPEED);
        }

        Deactivate();
    }
}

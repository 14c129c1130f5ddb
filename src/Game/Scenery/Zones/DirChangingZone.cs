namespace Segno.Game;

/// <summary>Sends the line back the way it came, with its first turn here: from then on both directions lead the other way.</summary>
public sealed class DirChangingZone : Zone
{
    /// <summary>Has measured by how much the turn was late.</summary>
    [Authored] public DirChangingZoneDelayShifting? twinScript;

    protected override void ApplyEffect()
    {
        if (GameCharacter.Instance is not { } line) return;
        var frame = Maths.ToEuler(line.GetOffsetVecRot());
        line.SetOffsetVecRot(Maths.FromEuler(frame with { Y = frame.Y + 180 }));
        StopWatching();
        SpeedRegulator.Instance?.SpeedUp(twinScript.OrNone()?.timeDelta ?? 0);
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

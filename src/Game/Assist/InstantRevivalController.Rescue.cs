namespace Segno.Game;

// A raised shield takes one fall: song and world go on, the line returns to its path at once and steers itself for a while.
public sealed partial class InstantRevivalController
{
    // Units below its path at which a line has fallen.
    private const float FallDepth = 1;

    // Units below its path in which the line looks for ground, and the height of the head above ground.
    private const float GroundReach = 12;
    private const float HeadHeight = 0.5f;

    private static readonly LayerMask ground = LayerMask.Of("BACKGROUND");
    private static readonly Quaternion about = Maths.FromEuler(new(0, 180, 0));

    private TurnPath[]? roads;
    private TurnPath? path;
    private DelayedCall? end;
    private int leg;
    private bool isOffPath;

    // The time of steering is up; the player has the line again once no tap is due.
    private bool isOver;

    // Saved a run already; the flag stays until the run is over.
    private bool isSpent;

    /// <summary>The line steers itself after a fall: nothing ends its run, and taps do nothing.</summary>
    public static bool IsSteering => SceneSingleton<InstantRevivalController>.Instance is { path: not null };

    private static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel.OrNone();

    /// <summary>Takes a fall upon the shield; false when the run ends.</summary>
    internal static bool TrySave() => SceneSingleton<InstantRevivalController>.Instance is { } shields && shields.Save();

    /// <summary>The player has the line again.</summary>
    internal void StopSteering()
    {
        end?.Cancel();
        if (path is null) return;
        path = null;
        isOffPath = false;
        Level.OrNone()?.LiveHaracter().OrNone()?.EnableInput();
        InstantRevivalGameplayBackButton.Instance?.HideButton();
    }

    protected override void Update()
    {
        if (Level.OrNone() is not { IsPlaying: true, IsRunCompleted: false } level || GameCharacter.Instance is not { } line)
        {
            StopSteering();
            return;
        }

        if (level.getPauseStatus()) return;
        if (path is null && IsUsedInstantRevive && !isSpent && HasFallen(level, line)) Save();
        if (path is null) return;
        if (isOffPath) PutBack(level, line);
        Steer(level, line);
        if (isOver && path.IsBetweenTurns(TimeOf(level, line))) StopSteering();
    }

    private static float TimeOf(LevelBase level, GameCharacter line) => line.IsCarried ? level.CurrentTime : line.HeroDistance / line.HeroSpeed;

    private bool Save()
    {
        if (path is not null) return isOffPath = true;
        if (!IsUsedInstantRevive || isSpent || GameCharacter.Instance is not { } line) return false;
        if (Level.OrNone() is not { IsPlaying: true, IsRunCompleted: false, CanStartFromTrialPoint: false } level) return false;
        path = FindRoad(level, line);
        if (path is null) return false;
        isSpent = isOffPath = true;
        ForgetRaised();
        ImmortalityBar.Instance?.ShowFillAnim();
        InstantRevivalGameplayBackButton.Instance?.ShowButton();
        isOver = false;
        end = After(InstantRevivalAutoPlayDuration, () => isOver = true);
        return true;
    }

    // Where the course forks, the nearest road.
    private TurnPath? FindRoad(LevelBase level, GameCharacter line)
    {
        roads ??= TurnPath.FindAll(level);
        var (time, place) = (TimeOf(level, line), line.GetPosition);
        return roads.MinBy(road => ((road.PlaceAt(time, place) - place) with { Y = 0 }).LengthSquared());
    }

    // Before the line reaches whatever lies below the path.
    private bool HasFallen(LevelBase level, GameCharacter line)
    {
        if (line.IsCarried || line.IsJumping || line.HeroObject.IsTouchingBackground || FindRoad(level, line) is not { } road) return false;
        return line.GetPosition.Y < road.LowestOf(road.LegAt(TimeOf(level, line))) - FallDepth;
    }

    private void PutBack(LevelBase level, GameCharacter line)
    {
        isOffPath = false;
        level.ArmBorders();
        var time = TimeOf(level, line);
        leg = path!.LegAt(time);
        var place = path.PlaceAt(time, line.GetPosition);
        if (Vehicle(line).OrNone() is { } vehicle)
        {
            vehicle.ReturnTo(place, path.HeadingOf(leg));
            return;
        }

        line.StopTheLine();
        var head = line.HeroObject;
        head.ResetRigidBody();
        head.Transform.Position = Physics.Cast(place, -Vector3.UnitY, GroundReach, ground) is { } floor ? place with { Y = floor.Point.Y + HeadHeight } : place;
        head.rigid.IsKinematic = line.IsJumping;
        // Either way a new piece of the tail begins.
        if (!Turn(line)) line.SetOffsetVecRot(line.GetOffsetVecRot());
        RunEffects.Instance?.Flash(head.Transform.Position, Style.Accent);
    }

    private void Steer(LevelBase level, GameCharacter line)
    {
        var time = TimeOf(level, line);
        for (var passed = path!.LegAt(time); leg < passed;)
        {
            var corner = path.CornerOf(++leg);
            if (line.IsCarried) level.OnInputRecived.Raise(corner.time);
            else MoveTo(line, corner.position);
            Turn(line);
        }

        line.DisableInput();
        var place = path.PlaceAt(time, line.GetPosition);
        if (Vehicle(line).OrNone() is { } vehicle) vehicle.Follow(place, path.HeadingOf(leg));
        else if (!line.IsCarried) MoveTo(line, place);
        Turn(line);
    }

    private static void MoveTo(GameCharacter line, Vector3 place)
    {
        var head = line.HeroObject.Transform;
        head.Position = place with { Y = head.Position.Y };
    }

    private static LineVehicle? Vehicle(GameCharacter line) => line.IsCarried ? line.HeroObject.SceneObject.FindAbove<LineVehicle>() : null;

    // A fall may have kept the line from a turn, or from the place at which the course runs back. False when the heading is right already.
    private bool Turn(GameCharacter line)
    {
        if (line.IsCarried || line.direction == GameCharacter.DIRECTION.STRAIGHT) return false;
        var heading = path!.HeadingOf(leg);
        var other = line.direction == GameCharacter.DIRECTION.LEFT ? GameCharacter.DIRECTION.RIGHT : GameCharacter.DIRECTION.LEFT;
        var frame = line.GetOffsetVecRot();
        foreach (var (direction, offset) in new[] { (line.direction, frame), (other, frame), (line.direction, frame * about), (other, frame * about) })
        {
            var way = line.Transform.DirectionToWorld(Vector3.Transform(LineTail.WayOf(direction), offset));
            if (Vector3.Dot(Vector3.Normalize(way), heading) < 0.9f) continue;
            if (line.direction == direction && frame == offset) return false;
            if (line.direction != direction) line.direction = direction;
            // Zones of the course react to each turn.
            if (line.GetOffsetVecRot() != offset) line.SetOffsetVecRot(offset);
            return true;
        }

        return false;
    }

    private void ForgetRun()
    {
        StopSteering();
        roads = null;
    }
}

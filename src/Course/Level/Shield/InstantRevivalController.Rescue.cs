namespace Segno.Game;

// A raised shield can save the line once. The song and the world continue; the line returns to its path immediately and steers itself for some
// seconds.
public sealed partial class InstantRevivalController
{
    // How far the line must be below the lower end of the current part of its path to count as fallen, in world units.
    private const float FallDepth = 1;

    // When the line returns to its path, it is placed on the ground, if there is any up to `GroundReach` below the path. `HeadHeight` is the height
    // of the line's head above the ground. Both are in world units.
    private const float GroundReach = 12;
    private const float HeadHeight = 0.5f;

    private static readonly LayerMask ground = LayerMask.Of("BACKGROUND");
    private static readonly Quaternion about = Maths.FromEuler(new(0, 180, 0));

    private TurnPath[]? roads;
    private TurnPath? path;
    private DelayedCall? end;
    private int leg;
    private bool isOffPath;

    // Whether the line has steered itself for long enough. The player then gets control back as soon as no tap is due.
    private bool isOver;

    // Whether the raised shield has already saved the line.
    private bool isSpent;

    /// <summary>Whether the line steers itself after a shield has saved it. Crashes do not end the run then, and taps do not turn the line.</summary>
    public static bool IsSteering => SceneSingleton<InstantRevivalController>.Instance is { path: not null };

    private static LevelBase? Level => LevelsController.INSTANCE.CurrentLevel.OrNull();

    /// <summary>
    /// Tries to save the line after a crash. A raised shield can save the line once. A line that steers itself is always saved. Returns whether the
    /// line was saved.
    /// </summary>
    internal static bool TrySave() => SceneSingleton<InstantRevivalController>.Instance is { } shields && shields.Save();

    /// <summary>Gives control back to the player.</summary>
    internal void StopSteering()
    {
        end?.Cancel();
        if (path is null) return;
        path = null;
        isOffPath = false;
        Level.OrNull()?.LiveHaracter().OrNull()?.EnableInput();
        InstantRevivalGameplayBackButton.Instance?.HideButton();
    }

    protected override void Update()
    {
        if (Level.OrNull() is not { IsPlaying: true, IsRunCompleted: false } level || GameCharacter.Instance is not { } line)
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
        if (Level.OrNull() is not { IsPlaying: true, IsRunCompleted: false, CanStartFromTrialPoint: false } level) return false;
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

    // Returns the path that is nearest to the line, because the course may fork. Returns null if the course has no recorded path.
    private TurnPath? FindRoad(LevelBase level, GameCharacter line)
    {
        roads ??= TurnPath.FindAll(level);
        var (time, place) = (TimeOf(level, line), line.GetPosition);
        return roads.MinBy(road => ((road.PlaceAt(time, place) - place) with { Y = 0 }).LengthSquared());
    }

    // Returns whether the line has fallen below its path.
    private bool HasFallen(LevelBase level, GameCharacter line)
    {
        if (line.IsCarried || line.IsJumping || line.IsFloating || line.HeroObject.IsTouchingBackground || FindRoad(level, line) is not { } road) return false;
        return line.GetPosition.Y < road.LowestOf(road.LegAt(TimeOf(level, line))) - FallDepth;
    }

    private void PutBack(LevelBase level, GameCharacter line)
    {
        isOffPath = false;
        level.ArmBorders();
        var time = TimeOf(level, line);
        leg = path!.LegAt(time);
        var place = path.PlaceAt(time, line.GetPosition);
        if (Vehicle(line).OrNull() is { } vehicle)
        {
            vehicle.ReturnTo(place, path.HeadingOf(leg));
            return;
        }

        line.StopTheLine();
        var head = line.HeroObject;
        head.ResetRigidBody();
        head.Transform.Position = Physics.Cast(place, -Vector3.UnitY, GroundReach, ground) is { } floor ? place with { Y = floor.Point.Y + HeadHeight } : place;
        head.rigid.IsKinematic = line.IsJumping;
        // Begins a new piece of the tail, even if the direction does not change.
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
        if (Vehicle(line).OrNull() is { } vehicle) vehicle.Follow(place, path.HeadingOf(leg));
        else if (!line.IsCarried) MoveTo(line, place);
        Turn(line);
    }

    private static void MoveTo(GameCharacter line, Vector3 place)
    {
        var head = line.HeroObject.Transform;
        head.Position = place with { Y = head.Position.Y };
    }

    private static LineVehicle? Vehicle(GameCharacter line) => line.IsCarried ? line.HeroObject.SceneObject.FindAbove<LineVehicle>() : null;

    // Corrects the direction, because the line may have missed a turn or a point where the course runs back. Returns whether anything has changed.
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
            // Setting the rotation begins a new piece of the tail, so an unchanged rotation must not be set.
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

using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The parts that levels have in common, such as start, crowns and finish.
public sealed partial class CourseBuilder
{
    internal const float GemPathWidth = 1.8f;
    private const float TrailWidth = 0.5f;
    private const float DiamondHeight = 0.9f;
    private const float FinishWidth = 3.4f;

    // The width in world units of the ground that catches a line that turns too early.
    private const float SquareWidth = 5;

    // How far the lane continues behind the trigger that completes the level, in world units. The lane must end out of sight, in the fog.
    private const float LaneLength = 130;
    private const float FinishDepth = 5;
    private const float StageDepth = 6;
    private const float StageWidth = 8;

    // The depth of the deadly border below the floor, in world units.
    private const float BorderDepth = 0.5f;
    private const float PillarHeight = 7;
    private const float PillarRise = 2.5f;

    // The centre of the head, which is a cube on the floor.
    private static readonly Vector3 Head = new(0, 0.5f, 0);

    /// <summary>
    /// The piece of ground that catches the line if the first tap comes too early. It ends at the first turn, or at the first change of the floor if
    /// that comes earlier. `Start` and `End` are on its centre line.
    /// </summary>
    internal (Vector3 Start, Vector3 End, float Width) Square
    {
        get
        {
            var (ahead, aside, style) = (Way.Heading(0), Way.Heading(1), floor.At(0));
            var end = floor.Styles.Skip(1).Select(static style => style.From).Append(Song.Taps[0]).Min();
            var middle = aside * (style.Width + SquareWidth) / 2;
            return (middle - ahead * style.Width / 2, Way.At(end) + middle - (end < Song.Taps[0] ? default : ahead * style.Width / 2), SquareWidth);
        }
    }

    /// <summary>Adds the common parts to the level. This has to be the last step.</summary>
    internal void Finish()
    {
        if (beds is null) WidenFinish();
        if (turns.Count == 0 && View == FirstView) AddTurn(Song.Taps[0], default);
        foreach (var cross in crossings) cross();
        QuickenChanges();
        foreach (var sky in Root.FindAll<Backdrop>(includeInactive: true))
        {
            (sky.Depth, sky.Foot, sky.Recess, sky.Path, sky.Land) = (Depth, Foot, Recess, floor.At(0).Material, Ground);
            sky.IsLevel = Steps.Count == 1 && Slopes.Count == 0;
        }

        Root.Add<SavePointsController>();
        AddStart();
        floor.Lay(FloorPartAt);
        foreach (var part in floor.Raised) CarryOver(part);
        LaySquare();
        LayForks();
        foreach (var turn in Way.Returns) AddReturn(turn);
        foreach (var detour in Detours) AddDetour(detour);
        foreach (var gem in Song.PathGems) AddDiamond(gem, gem, On(gem).Up(RaisedAt(gem)).Place, PartOfStorey(gem));
        var crowns = new SceneObject("Crowns", Root);
        crowns.Add<StarsController>(stars => stars.FinishTone = ToneAt(Song.End));
        foreach (var crown in Song.Crowns) AddCrown(crown, crowns);
        AddFinish();
        ShowAgainInTheNextRun();
        AddBorders();
        AddHintPath(AddTurns("Turns", Way),
            [AddTurns("Turns with diamonds", GemWay), .. OtherRoads.Select((way, i) => AddTurns($"Turns on road {i + 2}", way))]);
    }

    // Some objects are hidden after their animation. Makes a reset of the level show them again. `LevelBase.Reset` then hides the parts that wait
    // for an animation of their own.
    private void ShowAgainInTheNextRun()
    {
        foreach (var animator in Root.FindAll<AnimatorBase>(includeInactive: true).FindAll(static animator => animator.DisableRendAftAnim))
        {
            var place = animator.SceneObject;
            if (place.FindAll<TimeAnimator>(includeInactive: true).Exists(static inner => inner.DisableRendB4Anim)
                && place.FindAll<Renderer>(includeInactive: true).Exists(renderer => !AppearsLater(renderer.SceneObject)))
                animator.OnReseted.Wire(animator, nameof(animator.EnableRenderers));

            // Returns whether an animation within `place` hides the object until the animation starts.
            bool AppearsLater(SceneObject thing)
            {
                for (var part = thing; part != null; part = part.Parent)
                {
                    if (part.GetAll<TimeAnimator>().Exists(static inner => inner.DisableRendB4Anim)) return true;
                    if (part == place) return false;
                }

                return false;
            }
        }
    }

    // Gives the last straight part of the path a minimum width, so that an inaccurate line still reaches the finish.
    private void WidenFinish()
    {
        if (floor.At(Song.End).Width < FinishWidth) Floor(Song.Taps[^1], width: FinishWidth);
    }

    // Adds the start: three pillars. The highest one carries the head. Once lowered, it is the first square of the floor.
    private void AddStart()
    {
        var place = new SceneObject("Start", Root);
        place.Add<PlayerPosition>(start => Fill(start, On(0), place));

        var (width, material) = (floor.At(0).Width, floor.At(0).Material);
        var ground = new SceneObject("Ground", place) { Layer = Layers.Define("BACKGROUND") };
        ground.Transform.LocalPosition = new Vector3(0, -0.5f, 0) - Head;
        ground.Transform.LocalEulerAngles = new(0, Way.Yaw(0), 0);
        ground.Add<BoxCollider>(box => box.Size = new(width, 1, width));

        var pillars = new SceneObject("Pillars", place);
        pillars.Transform.LocalPosition = new Vector3(0, PillarRise, 0) - Head;
        var head = new SceneObject("Head", pillars).Transform;
        head.LocalPosition = Head;
        // The pillars move quickly, because the next tap counts only after they are down.
        pillars.Add<StartAnimation>(rise =>
        {
            rise.startDelay = 0.05f;
            rise.duration = 0.25f;
            rise.EndVec = On(0).Place;
            rise.HeadContainer = head;
            rise.PuffEffectPos = place.Transform;
        });
        foreach (var (right, ahead, top, share) in new[] { (0f, 0f, 0f, 1f), (-1 / 3f, -1, -0.8f, 0.5f), (-1, -1 / 3f, -1.6f, 0.5f) })
        {
            var pillar = new SceneObject("Pillar", pillars);
            var turn = Maths.FromEuler(new(0, Way.Yaw(0), 0));
            pillar.Transform.LocalPosition = Vector3.Transform(new Vector3(right, 0, ahead) * width * (1 + share) / 2, turn) + new Vector3(0,
                top - PillarHeight / 2, 0);
            pillar.Transform.LocalRotation = turn;
            pillar.Transform.LocalScale = new(width * share, PillarHeight, width * share);
            pillar.Dress("Cube", material);
        }
    }

    // Lays the piece of ground that catches the line if the first tap comes too early.
    private void LaySquare()
    {
        var (start, end, width) = Square;
        CourseFloor.LaySlab(FloorPartAt(0), start, end, floor.At(0) with { Width = width });
    }

    private void AddDetour(Detour detour)
    {
        var (before, behind) = (Way.LegAt(detour.Leave), Way.LegAt(detour.Turn));
        var (ahead, aside) = (Way.Heading(before), Way.Heading(behind));
        var (style, parent) = (floor.At(detour.Leave) with { Width = GemPathWidth }, PartOfStorey(detour.Leave));
        var corner = GemWay.At(detour.Back);
        LaySide(GemWay.At(detour.Leave) + aside * floor.At(detour.Leave).Width / 2, corner + aside * GemPathWidth / 2);
        LaySide(corner + ahead * GemPathWidth / 2, GemWay.At(detour.Join) - ahead * floor.At(detour.Turn).Width / 2);

        // The colour of the diamond distinguishes the trail from the path.
        var trail = style with { Width = TrailWidth, Height = style.Height + 0.02f, Thickness = 0.04f, Material = Material("Diamond") };
        LayTrail(GemWay.At(detour.Leave) + aside * (floor.At(detour.Leave).Width + TrailWidth) / 2, corner + aside * TrailWidth / 2);
        LayTrail(corner + ahead * TrailWidth / 2, GemWay.At(detour.Join) - ahead * (floor.At(detour.Turn).Width + TrailWidth) / 2);

        // The diamond lies in the corner farthest from the path, so that the line cannot collect it in passing.
        AddDiamond(detour.Leave, detour.Back, corner with { Y = style.Height }, parent);

        void LaySide(Vector3 from, Vector3 to)
        {
            var slab = CourseFloor.LaySlab(parent, from, to, style);
            SideMotion?.Invoke(CourseFloor.Detach(slab, style.Material), detour.Leave, detour.Join);
        }

        void LayTrail(Vector3 from, Vector3 to)
        {
            var slab = CourseFloor.LaySlab(parent, from, to, trail);
            slab.Get<BoxCollider>()!.RemoveNow();
            ComeAhead(slab, detour.Leave);
        }
    }

    /// <param name="mark">The time of the diamond's mark in the song, in seconds.</param>
    /// <param name="taken">The time at which the line takes the diamond, in seconds of the song.</param>
    /// <param name="ground">The position on the floor below the diamond.</param>
    private void AddDiamond(double mark, double taken, Vector3 ground, SceneObject parent)
    {
        var diamond = World.Build("Course/Diamond")!;
        var gem = diamond.Get<Diamont>()!;
        gem.GemCollectSound = SoundCenter.Toned("Diamond", ToneAt(mark));
        if (HasReturned(mark)) gem.ManuallySetDimondTime = (float)taken;
        var spot = new Spot(mark, ground + new Vector3(0, DiamondHeight, 0), 0);
        if (LeadOf(mark) is null) Place(diamond, spot, parent);
        else Place(diamond, spot with { Place = default }, ComeAhead(Place(new SceneObject("Coming diamond"), spot, parent), mark));
    }

    private SceneObject ComeAhead(SceneObject part, double mark) => LeadOf(mark) is { } lead ? part.Grows(mark - lead, 0.4f) : part;

    private double? LeadOf(double mark) => HasGemLead?.Invoke(mark) == false ? null : GemLead;

    private void AddCrown(double time, SceneObject crowns)
    {
        Place(World.Build("Course/Crown")!, On(time), crowns).Get<Star>()!.Tone = ToneAt(time);

        AddMark<SavePosition>(time);
    }

    /// <summary>Adds a checkpoint. A run that continues from there starts at `time`, and the line touches the checkpoint shortly after.</summary>
    internal void AddMark<T>(double time) where T : SavePosition, new()
    {
        var mark = Place(new SceneObject("Mark"), On(time + 0.1));
        AddVolume(mark, floor.At(time).Width + 2);
        mark.Add<T>(position =>
        {
            Fill(position, On(time), new("Place", mark));
            TurnTo(time, position.CameraTransform!);
            position.autoSetCamRot = true;
            if (HasReturned(time)) (position.autoSetTime, position.SoundtrackTime) = (false, (float)time);
        });
    }

    /// <summary>
    /// Adds the point where a trial run ends in the given stage of the level's event. A player who then unlocks the level can continue from this
    /// point, with the colours `look` and the given fog.
    /// </summary>
    /// <param name="wall">The object that stands across the path during the trial.</param>
    public void AddTrialPoint(double time, int stage, ColorSet look, (float From, float To) fog, SceneObject wall)
    {
        trials.Add(time);
        var mark = Place(new SceneObject("Trial"), On(time));
        AddVolume(mark, floor.At(time).Width + 2);
        wall.SetParent(mark, keepWorldPose: false);
        wall.IsActive = false;
        // In other stages of the event, the line runs on here, so the wall must be hidden.
        wall.Add<TrialTaskSwitching>(signs => (signs.transFormList, signs.count) = ([.. wall.Children.Select(static part => part.Transform)], stage));
        mark.Add<TrialLevelController>(trial =>
        {
            Fill(trial, On(time), new("Place", mark));
            trial.count = stage;
            trial.wallObject = wall;
            trial.autoSetCamRot = true;
            trial.isUseSelfColorSet = true;
            trial.colorSet = look;
            trial.isUseSelfFogDist = true;
            trial.fogDistanceStart = fog.From;
            trial.fogDistanceEnd = fog.To;
        });
    }

    private void Fill(PlayerPosition position, Spot spot, SceneObject place)
    {
        place.Transform.Position = spot.Place + Head;
        place.Transform.Rotation = Quaternion.Identity;
        var view = new SceneObject("View", place).Transform;
        view.LocalPosition = StageObjects.CameraOffset;
        view.LocalScale = new(Zoom);
        view.LocalEulerAngles = View;
        position.PlayerPositions = [place.Transform];
        position.CameraTransform = view;
        position.Direction = spot.Yaw > 0 ? GameCharacter.DIRECTION.RIGHT : GameCharacter.DIRECTION.LEFT;
    }

    // Arrows before a gap show that the line jumps over it.
    private void AddLeapSign(double time)
    {
        foreach (var before in (double[])[0.36, 0.24, 0.12])
        {
            var arrow = new SceneObject("Arrow");
            arrow.Transform.LocalEulerAngles = new(0, -90, 0);
            arrow.Transform.LocalScale = new(1.5f, 0.05f, 1);
            arrow.Dress("Prism 3", Material("Crown"));
            Place(arrow, On(time - before).Up(0.02f));
        }
    }

    // Adds the finish. The diagonal path ends in a tip, from which a lane leads straight ahead.
    private void AddFinish()
    {
        var (end, style, parent) = (On(Song.End).Place, floor.At(Song.End), PartOfStorey(Song.End));
        var leg = Way.LegAt(Song.End) - 1;
        var tip = new SceneObject("Floor", parent);
        tip.Transform.LocalPosition = end + Way.Heading(leg) * style.Width / 6 - new Vector3(0, style.Thickness / 2, 0);
        tip.Transform.LocalEulerAngles = new(0, Way.Yaw(leg) - 90, 0);
        tip.Transform.LocalScale = new(style.Width * 2 / 3, style.Thickness, style.Width / (MathF.Sqrt(3) / 2));
        tip.Dress("Prism 3", style.Material);

        var reach = style.Width / MathF.Sqrt(8);
        var lane = CourseFloor.LaySlab(parent, end + new Vector3(0, 0, reach), end + new Vector3(0, 0, StageDepth), style with { Width = 2 * reach });
        // The collider begins below the tip, to close the gap between path and lane.
        var length = lane.Transform.LocalScale.Z;
        var collider = lane.Get<BoxCollider>()!;
        (collider.Center, collider.Size) = (new(0, 0, -reach / length), new(1, 1, 1 + 2 * reach / length));
        var stage = end + new Vector3(0, 0, StageDepth);
        CourseFloor.LaySlab(parent, stage, end + new Vector3(0, 0, FinishDepth + LaneLength), style with { Width = StageWidth })
            .Get<MeshRenderer>()!.IsEnabled = StageLength is null;
        if (StageLength is { } seen) AddStage(parent, stage, seen, style);

        if (HasGoldenGate) AddGoldenGate(end, parent);
        var win = Place(new SceneObject("Win"), On(Song.End) with { Yaw = Way.Yaw(leg) });
        AddVolume(win, style.Width + 2);
        win.Add<WinLevelTrigger>();
        var completed = Place(new SceneObject("Completed"), On(Song.End).Moved(0, FinishDepth));
        AddVolume(completed, style.Width + 2);
        completed.Add<CompletedLevelTrigger>();
    }

    // Adds the visible part of the lane after the finish.
    private static void AddStage(SceneObject parent, Vector3 start, float length, FloorStyle style)
    {
        var stage = parent.Part("Stage", start + new Vector3(0, -style.Thickness / 2, length / 2));
        stage.Transform.LocalScale = new(style.Width, style.Thickness, length);
        stage.Dress("Cube", style.Material);
    }

    // Adds a golden gate over the lane after the finish.
    private static void AddGoldenGate(Vector3 end, SceneObject parent)
    {
        var gold = Material("Crown");
        foreach (var (x, y, size) in new[] { (-2.4f, 2f, new Vector3(0.6f, 4, 0.6f)), (2.4f, 2, new(0.6f, 4, 0.6f)), (0, 4.3f, new(6, 0.6f, 0.8f)) })
        {
            var part = new SceneObject("Gate", parent);
            part.Transform.LocalPosition = end + new Vector3(x, y, StageDepth + 1);
            part.Transform.LocalScale = size;
            part.Dress("Cube", gold);
        }
    }

    // Returns the number of semitones by which to transpose the sound of a diamond, a crown or the finish, so that it fits the chord of the song.
    private int ToneAt(double mark)
    {
        var up = (Song.RootAt(mark) - 7 + 12) % 12;
        return up > SoundCenter.Tones.To ? up - 12 : up;
    }

    // Adds a deadly border below each section of the floor. A new section begins where the height changes.
    private void AddBorders()
    {
        var steps = Steps;
        for (var i = 0; i < steps.Count; i++)
        {
            var from = i == 0 ? -100 : Way.At(steps[i].From).Z;
            var to = i == steps.Count - 1
                ? Way.At(Song.End).Z + 200
                : Way.At(floor.Slopes.FirstOrDefault(slope => slope.To == steps[i + 1].From)?.From ?? steps[i + 1].From).Z;
            if (Way.Returns.Count > 0) (from, to) = BordersOf(i, from, to);
            // The path of a lower storey can climb through the border of the storey above, which is gone by then.
            var border = new SceneObject("Border", PartOfStorey(steps[i].From));
            // A raised part can sink below the floor before it.
            var end = i == steps.Count - 1 ? Song.End : steps[i + 1].From;
            var lowest = floor.Raised.Where(part => part.From >= steps[i].From && part.From < end).SelectMany(static part => part.Heights)
                .Select(static point => point.Height).Append(0).Min();
            border.Transform.LocalPosition = new(0, steps[i].Height + lowest - BorderDepth - 1, (from + to) / 2);
            border.Add<BoxCollider>(box => (box.Size, box.IsTrigger) = (new(2000, 2, to - from), true));
            border.Add<LevelBorder>();
        }
    }

    private AutoPlayController AddTurns(string name, CourseWay way) => new SceneObject(name, Root).Add<AutoPlayController>(turns =>
    {
        turns.sortTriggerTimesByPos = way.Returns.Count == 0;
        foreach (var time in way.Corners.Skip(1).SkipLast(1)) turns.RegisterTriggerTime((float)time, HeadAt(way, time));
    });

    private Vector3 HeadAt(CourseWay way, double time) => way.At(time) with { Y = floor.HeightAt(time) + RaisedAt(time) } + Head;

    private void AddHintPath(AutoPlayController turns, AutoPlayController[] detours)
    {
        var path = HintPath.SceneObject.Add<HintPathContainer>();
        var pencil = new SceneObject("Pencil").Add<HintPathDrawer>(pencil =>
        {
            pencil.HintPathContainer = path;
            pencil.autoPlayController = turns;
            pencil.tapPossitionOffset = new(0, 0.04f - Head.Y, 0);
            // The dashed line between two taps ends before it reaches their marks.
            pencil.lineScaleOffset = -2.2f;
            pencil.TapObject = World.Build("Course/HintMark")!.Get<HintTapField>()!;
            pencil.LineObject = World.Build("Course/HintLine")!.Get<HintLine>()!;
        });
        pencil.Generate();

        // Before a jump aside, the path seems to continue straight on. After the jump, it seems to come from straight behind. Both views need their
        // own hint line.
        foreach (var (jump, _) in Way.Jumps)
        {
            var next = Array.FindIndex(Song.Taps, tap => tap > jump);
            SeenFrom(jump, () => pencil.DrawLine(TurnAt(next - 1), TurnAt(next), path.SceneObject));
            SeenFrom(jump - 0.01, () =>
            {
                for (var i = next; i < Song.Taps.Length && CourseWay.EyeAcross(jump, Song.Taps[i]) is not null; i++)
                {
                    pencil.DrawMark(TurnAt(i), path.SceneObject);
                    pencil.DrawLine(TurnAt(i - 1), TurnAt(i), path.SceneObject);
                }
            });
        }

        // Taps on the paths to diamonds and on other roads are valid as well. Their marks stay invisible until they are hit.
        List<AutoPlayController.TriggerMoment> marked = [.. turns.TriggerMoments];
        foreach (var turn in detours.SelectMany(static way => way.TriggerMoments))
        {
            if (marked.Exists(other => Vector3.Distance(other.position, turn.position) < 0.1f)) continue;
            marked.Add(turn);
            var mark = pencil.DrawMark(turn, path.SceneObject).SceneObject.Get<SpriteRenderer>()!;
            mark.Color = mark.Color.WithAlpha(0);
        }

        AutoPlayController.TriggerMoment TurnAt(int tap) => new() { time = (float)Song.Taps[tap], position = HeadAt(Way, Song.Taps[tap]) };
    }

    // Adds a trigger across the path.
    private static void AddVolume(SceneObject thing, float width) =>
        thing.Add<BoxCollider>(box => box.SetTrigger(center: new(0, 1.5f, 0), size: new(width, 3, 0.5f)));
}

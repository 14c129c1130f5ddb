using System.Globalization;
using System.Numerics;
using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Plays a level on its first road with all diamonds, then once on each further road, and once from each crown. Reports turns that a player cannot see in time, missing
/// crowns and diamonds, and errors in the frames.
/// </summary>
public static class CourseTrial
{
    // The time in seconds before a tap in which its turn must be on the screen. Other objects may hide it for at most `MaxHidden` seconds.
    private const float Foresight = 1;
    private const float MaxHidden = 0.3f;

    // In the last `Reaction` seconds before a tap, the player aims at the turn. Then other objects may hide it for at most `MaxHiddenLate` seconds.
    private const float Reaction = 0.5f;
    private const float MaxHiddenLate = 0.11f;

    private const int FramesBetweenLooks = 6;

    // An object within this distance of a turn does not count as hiding the turn. In world units.
    private const float Nearness = 1;

    /// <summary>Plays a level and returns one message for each problem.</summary>
    /// <param name="graphics">Draws the frames that are checked as images; null if this machine cannot draw.</param>
    public static IReadOnlyList<string> Play(string name, Action step, HiddenGraphics? graphics = null)
    {
        var level = LevelTour.Begin(name, step, static player => player.TakesDiamonds = true);
        var player = World.Find<ScriptedPlayer>()!;
        var sight = new LineOfSight(level.LoadedObjectsCollection[0].ObstacleContainersHolder!.FindAll<MeshRenderer>(includeInactive: true)
            .FindAll(static renderer => renderer.SceneObject.FindAbove<Star>() == null && renderer.SceneObject.Get<Collider>() == null));
        var (path, pictures) = (new PathSight(sight), new PictureTrial(level, sight, SongMarks.Read(name), graphics));
        var problems = Watch(level, player, sight, step, path, pictures);
        problems.AddRange(path.Problems);
        problems.AddRange(pictures.Problems);
        if (level.StarsCollected < 3) problems.Add($"only {level.StarsCollected} crowns were taken");
        if (level.CurrentDiamontsCollected < 10) problems.Add($"only {level.CurrentDiamontsCollected} diamonds were taken");

        player.TakesDiamonds = false;
        for (player.Road = 1; player.Road < ScriptedPlayer.Roads; player.Road++)
        {
            LevelTour.Again(level, step);
            problems.AddRange(Watch(level, player, sight, step).Select(problem => $"on road {player.Road + 1} {problem}"));
        }

        player.Road = 0;
        foreach (var crown in World.FindAll<SavePosition>().FindAll(static mark => mark.currentSavePostion == SavePointsType.Crown))
        {
            LevelTour.GoOn(level, crown, step);
            problems.AddRange(Watch(level, player, sight, step)
                .Select(problem => string.Create(CultureInfo.InvariantCulture, $"from the crown at {crown.SoundtrackTime:0.0} s {problem}")));
        }

        return problems;
    }

    // Plays one run and returns its problems.
    private static List<string> Watch(LevelBase level, ScriptedPlayer player, LineOfSight sight, Action step, PathSight? path = null,
        PictureTrial? pictures = null)
    {
        var turns = player.Turns;
        var jumps = FindJumps();
        var outside = new SortedSet<float>();
        var shown = new List<Vector3>();
        var hidden = new SortedDictionary<float, (float Seconds, float Late, string By)>();
        var hasEnded = LevelTour.Finish(level, Frame);

        var problems = new List<string>();
        if (!hasEnded) problems.Add("the run does not end: the line neither dies nor reaches the finish");
        // `level.Percent` is the best result of all runs.
        var percent = level.PercentInfo.ActualPercent;
        if (percent < 100) problems.Add($"the run ends at {percent} %, behind the tap at {turns[Math.Max(player.NextTurn - 1, 0)].time:0.00} s");
        problems.AddRange(outside.Select(static time =>
            string.Create(CultureInfo.InvariantCulture, $"the turn at {time:0.00} s comes onto the screen too late")));
        problems.AddRange(hidden.Where(static turn => turn.Value.Seconds > MaxHidden || turn.Value.Late > MaxHiddenLate)
            .Select(static turn => string.Create(CultureInfo.InvariantCulture,
                $"the turn at {turn.Key:0.00} s is hidden for {turn.Value.Seconds:0.0} s, {turn.Value.Late:0.0} s of them just before the tap, by {turn.Value.By}")));
        return problems;

        void Frame()
        {
            step();
            pictures?.FindSuddenThings();
            if (Clock.FrameCount % FramesBetweenLooks != 0) return;
            shown.Clear();
            for (var i = player.NextTurn; i < turns.Count && turns[i].time < level.CurrentTime + Foresight; i++)
            {
                // Until the path jumps to the side, the player sees the turns behind the jump as if the path continued without the jump.
                var place = turns[i].position;
                foreach (var (moment, aside) in jumps)
                    if (!moment.WasTriggered && moment.TriggerTime < turns[i].time) place.X -= aside;
                if (IsOnScreen(place)) shown.Add(place);
                if (!IsOnScreen(place)) outside.Add(turns[i].time);
                else if (WhatHides(place, sight).OrNull() is { } thing)
                {
                    var (before, span) = (hidden.GetValueOrDefault(turns[i].time), FramesBetweenLooks * Clock.FrameTime);
                    var late = turns[i].time < level.CurrentTime + Reaction ? span : 0;
                    hidden[turns[i].time] = (before.Seconds + span, before.Late + late, CourseRules.NameOf(thing));
                }
                else if (i > 0 && i < turns.Count - 1)
                    path?.Look(turns[i].time, place, Way(turns[i - 1], turns[i]), Way(turns[i], turns[i + 1]), FramesBetweenLooks * Clock.FrameTime);
            }

            pictures?.FindHiddenLine(shown);
        }
    }

    private static (TimeAnimator Moment, float Aside)[] FindJumps() =>
    [
        .. World.FindAll<IlusuinEffect>().Select(static jump => ((TimeAnimator)jump, jump.EndPos.X - jump.Transform.Position.X)),
        .. World.FindAll<TeleportPlayer>().Select(static jump => (jump.SceneObject.Get<TimeAnimator>()!, jump.offset)),
    ];

    // Uses the aspect ratio of a phone, whatever the window has.
    private static bool IsOnScreen(Vector3 place)
    {
        const float aspect = 9f / 16, margin = 0.02f;
        var seen = Camera.Main!.WorldToViewport(place);
        return MathF.Abs(seen.X - 0.5f) * Camera.Main.Aspect / aspect < 0.5f - margin && seen is { Y: > 0 and < 1, Z: > 0 };
    }

    private static SceneObject? WhatHides(Vector3 place, LineOfSight sight)
    {
        var eye = Camera.Main!.Transform.Position;
        return sight.Cast(eye, place - eye, Vector3.Distance(eye, place) - Nearness)?.Collider.SceneObject;
    }

    private static Vector3 Way(AutoPlayController.TriggerMoment from, AutoPlayController.TriggerMoment to) =>
        Vector3.Normalize((to.position - from.position) with { Y = 0 });
}

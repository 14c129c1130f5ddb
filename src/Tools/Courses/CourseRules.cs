/*
 * Checks a finished course against the rules for taps, forks, floors, falls, colours and
 * obstacles, and describes the violations in plain sentences; an empty result means that no rule
 * was found broken. `Broken` is the entry point: it runs the checks one after the other and
 * collects their messages. The checks here look at the course separately, so none of them needs
 * the result of another. Times are seconds of the song, and `Hero.SPEED` turns them into
 * distances, while the ways of the course supply the corners and positions of the line.
 */
using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The rules that make a course playable.</summary>
internal static class CourseRules
{
    // The distance that the line covers in about 70 ms, in world units. It allows for an imprecise tap.
    private const float Miss = 0.82f;
    /// <summary>
    /// Half of this counts as the reach of the head around its centre, sideways as well as up and
    /// down.
    /// </summary>
    private const float HeadSize = 1;
    private const float NarrowestPath = 1.8f;
    /// <summary>
    /// The free space between the edges of two parallel parts of the path, after their widths are
    /// subtracted.
    /// </summary>
    private const float NarrowestGap = 0.6f;

    // The minimum contrast in brightness alone, for colour-blind players and for screens in sunlight.
    private const float MinContrast = 2;

    // The time in seconds that the line needs on the ground between a jump or a fall and a tap.
    private const double Landing = 0.15;

    /// <summary>Returns messages about the rules that the course violates.</summary>
    public static IEnumerable<string> Broken(CourseBuilder course) =>
        [.. SongRules.Broken(course.Song), .. BrokenTurns(course), .. BrokenForks(course), .. BrokenFloor(course),
            .. BrokenFalls(course), .. BrokenLooks(course), .. MissedTriggers.Find(course), .. TornOutlines(course.Root),
            .. course.Things.SelectMany(thing => InTheWay(course, thing))];

    /// <summary>Returns the path of an object, without the corners of outlines that are part of the names.</summary>
    public static string NameOf(SceneObject thing) =>
        string.Join('/', thing.Path.Split('/').Select(static name => name.Split(' ', 2) is ["Plate" or "Sheet" or "Turned", _] words ? words[0] : name));

    /// <summary>Returns a message for each outline that cannot be filled, because it crosses or touches itself.</summary>
    public static IEnumerable<string> TornOutlines(SceneObject root)
    {
        const float whole = 0.95f;
        // Renderers whose meshes have the same name share one outline, so it is checked once and
        // the message names the first object.
        foreach (var group in root.FindAll<MeshRenderer>(includeInactive: true).Where(static renderer => renderer.Mesh is not null)
            .GroupBy(static renderer => renderer.Mesh.Name))
        {
            if (group.Key.Split(' ', 2) is not ["Plate" or "Sheet", var text]) continue;
            var corners = Outline.Read(text);
            // Fewer than three corners enclose no area. They count as 0 and are reported.
            var share = corners.Length > 2 ? Outline.ShareFilled(corners) : 0;
            if (share < whole)
                yield return string.Create(CultureInfo.InvariantCulture, $"only {share * 100:0} % of an outline can be filled, because it crosses or touches itself: "
                    + $"{NameOf(group.First().SceneObject)}");
        }
    }

    private static IEnumerable<string> BrokenTurns(CourseBuilder course)
    {
        var corners = course.GemWay.Corners;
        // The corners include the start and the end, so the first and the last gap are checked
        // too. The small tolerance lets a gap of exactly `MinGap` pass despite rounding.
        for (var i = 1; i < corners.Count; i++)
            if (corners[i] - corners[i - 1] < SongRules.MinGap - 1e-6)
                yield return $"the taps at {corners[i - 1]:0.00} s and {corners[i]:0.00} s are too close for a run that takes the diamonds";
        // Between `Leave` and `Join` the line is away from the path and would miss this diamond. A
        // diamond exactly at either end is allowed.
        foreach (var gem in course.Song.PathGems)
            if (course.Detours.Any(detour => gem > detour.Leave && gem < detour.Join))
                yield return $"the diamond on the path at {gem:0.00} s lies beside the way to another one";
        foreach (var trial in course.Trials)
            if (corners.Any(tap => tap > trial - SongRules.MinGap && tap < trial + SongRules.Silence - 1e-6))
                yield return $"there is a tap too close to the end of a trial at {trial:0.00} s";
    }

    private static IEnumerable<string> BrokenForks(CourseBuilder course)
    {
        // The parts before and after a short one are parallel, and its length is the distance
        // between their centres. On a floor 1.8 wide, it must therefore be at least 1.8 + 0.6 =
        // 2.4 long.
        foreach (var corners in course.OtherRoads.Select(static way => way.Corners))
            for (var i = 1; i < corners.Count; i++)
                if ((corners[i] - corners[i - 1]) * Hero.SPEED - course.FloorAt(corners[i]).Width < NarrowestGap - 0.001)
                    yield return $"the taps at {corners[i - 1]:0.00} s and {corners[i]:0.00} s are too close on another road";
        foreach (var fork in course.Forks)
        {
            if (fork.Step * Hero.SPEED - course.FloorAt(fork.Leave).Width < NarrowestGap)
                yield return $"the roads of the fork at {fork.Leave:0.00} s are too close to each other";
            // Two spans overlap if each begins before the other ends. For a fork from 12 s to 15
            // s, a detour from 10 s to 12 s passes, but one that lasts until 12.5 s does not.
            if (course.Detours.Any(detour => detour.Leave < fork.End && detour.Join > fork.Leave))
                yield return $"a diamond lies on the fork at {fork.Leave:0.00} s";
            if (course.Song.PathGems.Any(gem => gem > fork.Leave && gem < fork.End))
                yield return $"a diamond lies on one road of the fork at {fork.Leave:0.00} s, where the others miss it";
            if (course.Floors.Any(style => style.From > fork.Leave && style.From < fork.End))
                yield return $"the floor changes on the fork at {fork.Leave:0.00} s";
            // Road 0 is left out, because the delays apply to the further roads: each of them has
            // its two taps later than `Leave` and `Meet`, and both need a note.
            for (var road = 1; road < fork.Roads; road++)
                foreach (var tap in new[] { fork.Leave, fork.Meet }.Select(tap => tap + fork.Delay(road)).Where(tap => !course.Song.HasNote(tap)))
                    yield return $"no note lies under the tap at {tap:0.00} s, on another road";
        }
    }

    private static IEnumerable<string> BrokenFloor(CourseBuilder course)
    {
        foreach (var style in course.Floors)
            if (style.Width < NarrowestPath) yield return $"the path from {style.From:0.00} s on is {style.Width:0.0} wide, less than {NarrowestPath:0.0}";

        // The straight parts before and after a short one run side by side and must not touch.
        var corners = course.Way.Corners;
        // Each tested part needs a neighbour on both sides, so the first and the last part are
        // left out. A path with fewer than two taps has nothing to test.
        for (var i = 1; i < corners.Count - 2; i++)
        {
            // Half the width of each neighbour lies between their centre lines. With widths of 1.8
            // and 2.2, a part 3 units long leaves a gap of 3 - 2 = 1.
            var gap = (corners[i + 1] - corners[i]) * Hero.SPEED - (course.FloorAt(corners[i - 1]).Width + course.FloorAt(corners[i + 1]).Width) / 2;
            if (gap < NarrowestGap - 0.001)
                yield return $"the path is too wide for the taps at {corners[i]:0.00} s and {corners[i + 1]:0.00} s: only {gap:0.0} lie between its legs";
        }
    }

    private static IEnumerable<string> BrokenFalls(CourseBuilder course)
    {
        foreach (var (from, to) in course.Jumps)
            if (course.GemWay.Corners.Any(tap => tap > from - Landing && tap < to + Landing))
                yield return $"the line jumps at {from:0.00} s, too near to a tap";
        foreach (var gem in course.Song.PathGems)
            if (course.Jumps.Any(jump => gem > jump.From && gem < jump.To))
                yield return $"the line jumps over the diamond at {gem:0.00} s";

        // Even and odd parts run in different directions, so equal parity means an even number of
        // taps. `LegAt` returns the part that begins at a corner, so a tap exactly at `From` does
        // not count, but one at `To` does.
        foreach (var slope in course.Slopes)
            if (course.Way.LegAt(slope.From) % 2 != course.Way.LegAt(slope.To) % 2)
                yield return $"the line leaves the slope at {slope.From:0.00} s the other way than it has come: there is an odd number of taps on it";

        foreach (var part in course.Raised)
        {
            if (course.Song.Crowns.Any(crown => crown > part.From - 0.2 && crown < part.To + Landing))
                yield return $"a crown lies on the raised path from {part.From:0.00} s on";
            if (course.Detours.Any(detour => detour.Leave < part.To && detour.Join > part.From))
                yield return $"the way to a diamond leaves the raised path from {part.From:0.00} s on";
        }

        foreach (var (from, to) in course.Jumps)
            if (course.Song.Crowns.Any(crown => crown > from - 0.2 && crown < to + Landing))
                yield return $"the line jumps over a crown at {from:0.00} s";

        for (var i = 1; i < course.Floors.Count; i++)
        {
            var (above, below) = (course.Floors[i - 1], course.Floors[i]);
            // A slope or raised part that ends here explains the change of height. The times are
            // compared without tolerance, so both must hold exactly the same value.
            if (below.Height == above.Height || course.Slopes.Any(slope => slope.To == below.From) || course.Raised.Any(part => part.To == below.From)) continue;
            // A jump may lead to a higher floor if that floor begins during the jump or less than
            // 0.01 s after the landing.
            if (below.Height > above.Height && course.Jumps.Exists(jump => below.From > jump.From && below.From < jump.To + 0.01)) continue;
            if (below.Height > above.Height) yield return $"the floor climbs at {below.From:0.00} s";
            // The line falls only when the back of its head has passed the edge. At a corner, the
            // upper floor also reaches half its width beyond the centre: with a width of 2, the
            // edge is 1 + 0.5 = 1.5 units behind the corner.
            var edge = below.From + ((course.Way.IsCorner(below.From) ? above.Width / 2 : 0) + HeadSize / 2) / Hero.SPEED;
            // The time of a free fall, the root of 2h / g, plus the time to settle. If gravity
            // were 10, a drop of 1.25 would take 0.5 s, and a tap would have to wait 0.65 s after
            // the edge.
            var ground = edge + Math.Sqrt(2 * (above.Height - below.Height) / -Physics.Gravity.Y) + Landing;
            // A tap at the very start of the lower floor is allowed, because the head is still on
            // the upper one then.
            if (course.GemWay.Corners.Any(tap => tap > below.From + 1e-6 && tap < ground))
                yield return $"the line still falls at the tap behind {below.From:0.00} s";
            if (course.Song.Crowns.Any(crown => crown > below.From - 0.2 && crown < ground))
                yield return $"the line falls at {below.From:0.00} s, where a crown lies";
            if (course.Detours.Any(detour => detour.Leave < below.From && detour.Join > below.From))
                yield return $"the floor falls at {below.From:0.00} s beside the way to a diamond";
        }
    }

    private static IEnumerable<string> BrokenLooks(CourseBuilder course)
    {
        if (LevelRows.FirstLook(course.Root) is null) yield return "no first look: no Wear gives the start its colours";
        foreach (var change in course.Root.FindAll<EnvColorAnimator>(includeInactive: true))
        {
            var colors = change.colorSet!.colorSet!.MaterialColors;
            // The floor is looked up slightly after the change, so that one beginning together
            // with the new colours is found. Sets without a colour for its material are skipped.
            if (!colors.TryGetValue(course.FloorAt(change.TriggerTime + 0.1).Material, out var path)) continue;
            var place = string.Create(CultureInfo.InvariantCulture,
                $"the colours of phrase {course.PhraseAt(change.TriggerTime)}, from {change.TriggerTime:0.00} s on");
            // The line itself is taken as white.
            if (Contrast.Between(path.Col, Color.White) is < MinContrast and var line) yield return Say("the line", line);
            if (course.Ground is { } land
                && colors.TryGetValue(land, out var ground)
                && Contrast.Between(path.Col, ground.Col) is < MinContrast and var earth)
                yield return Say("the ground", earth);

            string Say(string thing, float contrast) =>
                string.Create(CultureInfo.InvariantCulture,
                    $"{place}: path and {thing} differ {contrast:0.0} : 1 in brightness, less than {MinContrast} : 1");
        }
    }

    // Returns an error if the object blocks the path. Deadly objects must also be out of reach of a tap that is a little early or late.
    private static IEnumerable<string> InTheWay(CourseBuilder course, SceneObject thing)
    {
        foreach (var renderer in thing.FindAll<MeshRenderer>(includeInactive: true))
        {
            var isDeadly = renderer.SceneObject.Get<Collider>() is { IsTrigger: false };
            // A solid collider makes an object deadly and widens the reach from 0.5 to 0.5 + 0.82
            // = 1.32. Without one, or with a trigger, only contact with the head counts.
            var reach = HeadSize / 2 + (isDeadly ? Miss : 0);
            var (place, bounds) = (renderer.Transform, renderer.Mesh.Bounds);
            // Half the diagonal of the bounds covers the object in every direction. It limits the
            // search to the times at which the line is near enough in depth.
            var size = renderer.Bounds.Size.Length() / 2 + reach;
            foreach (var way in course.Ways)
                foreach (var (from, to) in way.Between(renderer.Bounds.Center.Z - size, renderer.Bounds.Center.Z + size))
                {
                    // Tests 50 moments per second and stops at the first hit. `Between` can return
                    // a part that ends before it begins; the lower limit of 0 turns it into an
                    // empty range, as a negative count would throw. The array tells a hit at 0 s
                    // from no hit.
                    var met = Enumerable.Range(0, Math.Max((int)((to - from) * 50), 0))
                        .Select(step => from + step * 0.02).Where(time => course.IsThere(thing, time) && IsMet(time)).Take(1).ToArray();
                    if (met.Length == 0) continue;
                    yield return $"{thing.Name} stands {(isDeadly ? "too near to the way" : "in the way")} at {met[0]:0.00} s";
                    yield break;

                    bool IsMet(double time)
                    {
                        var head = way.At(time) + new Vector3(0, course.FloorAt(time).Height + course.RaisedAt(time) + course.LeapAt(time) + HeadSize / 2, 0);
                        // The nearest point of the box is found in the object's own space, so that
                        // rotated objects are measured along their own sides. If the centre of the
                        // head is inside, the distance is zero.
                        var apart = place.ToWorld(Vector3.Clamp(place.ToLocal(head), bounds.Min, bounds.Max)) - head;
                        // An object whose top is level with the floor is 0.5 below the centre of
                        // the head, which is not less than 0.49, so it does not block. The wider
                        // reach of deadly objects applies only sideways.
                        return MathF.Abs(apart.Y) < HeadSize / 2 - 0.01f && (apart with { Y = 0 }).Length() < reach;
                    }
                }
        }
    }
}

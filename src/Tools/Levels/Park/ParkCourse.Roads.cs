using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The forks of the path, at which the player chooses a road by tapping.
internal sealed partial class ParkCourse
{
    // Gives each road of a fork its own colour. Some cloths, lanes and lamps of the fair change their colour with the road that the player chooses.
    private void MarkRoads(Fork fork)
    {
        var (width, length, apart) = (course.FloorAt(fork.Leave).Width, (float)(fork.Meet - fork.Leave) * Hero.SPEED, (float)fork.Step * Hero.SPEED);
        for (var road = 0; road < fork.Roads; road++)
        {
            var (number, middle) = (fork.First + road, course.OnRung(fork, road, 0.5f));
            var color = paints.Roads[number];
            course.Solid("Cube", middle.Up(-0.05f), new(width, 0.06f, length - width), paints.Surfaces[number]);

            var balloons = Rides.Balloons(beat, course.Depth + 0.4f, paints.Wood, color);
            var flight = balloons.Child("Bunch")!.Add<LocalPosAnimator>(fly =>
            {
                fly.duration = 4;
                fly.ease = Ease.InQuad;
                fly.End = new(0, 30, -26);
            });
            course.Put(balloons, Aside(course.OnRung(fork, road, 0.62f), apart / 2).Up(-course.Depth).Straight);
            fork.Marks[road].Event.Wire(flight, nameof(flight.StartAnimation));

            var paint = balloons.Add<MaterialColorAnim>(change => (change.hideOnStart, change.materialAnimParams) = (true,
            [
                Wears(paints.Choice, ParkPaints.ColorOf, number),
                Wears(paints.DayLane, ParkPaints.ByDay, number),
                Wears(paints.ChosenLamp, ParkPaints.ColorOf, number),
            ]));
            fork.Marks[road].Event.Wire(paint, nameof(paint.ShowAnim));
            // A run from the beginning resets the colours.
            balloons.Add<PlayActionTimeAnimatior>(static begin => begin.TriggerTime = 0).OnResetedByTimeInit.Wire(paint, nameof(paint.HideAnimNow));
        }
    }

    // Lays a strip of ground in the colour of each road, with a row of parasols. More strips before the fork complete the rainbow of all roads.
    private void LayRainbow(Fork fork)
    {
        const float size = 6.4f, farthest = 330, every = 15;
        const int side = 4;
        var (length, apart) = ((float)(fork.Meet - fork.Leave) * Hero.SPEED, (float)fork.Step * Hero.SPEED);
        var middle = course.OnRung(fork, 0, 0.5f).Straight.Up(-course.Depth);
        var rows = new SceneObject("Rows");
        for (var road = fork.Roads - paints.Roads.Length; road < fork.Roads; road++)
        {
            var number = (fork.First + road + paints.Roads.Length) % paints.Roads.Length;
            course.Solid("Plane", course.OnRung(fork, road, 0.5f).Up(0.02f - course.Depth), new(apart, 0.001f, farthest), paints.Strips[number]);
            for (var i = -side; i <= side; i++)
            {
                var spot = course.OnRung(fork, road, 0.5f + (i + 0.5f * (road & 1)) * every / length).Up(-course.Depth);
                if (!course.TryTake(spot.Place, 0.5f * size, 0.8f * size, fork.Leave)) continue;
                rows.Part("Place", spot.Place - middle.Place)
                    .Take(Fair.Parasol(size, paints.Wood, paints.Canvas, paints.Roads[number]).Casts(0.8f * size, 0.5f * size, paints.Shadow));
            }
        }

        // Peppermints lie beyond the last strip, on the other side of the fork. `step` leads from each road to the next one.
        var step = (course.OnRung(fork, fork.Roads - 1, 0).Place - course.OnRung(fork, 0, 0).Place) / (fork.Roads - 1);
        foreach (var (i, (steps, share)) in new[] { (1.6f, -1.6f), (4.4f, -0.4f), (2.2f, 2.8f) }.Index())
            LaySweet(i, fork.Leave, course.OnRung(fork, fork.Roads - 1, share).Straight.Moved(steps * step.X, steps * step.Z).Up(-course.Depth), 24);

        rows.Add<StaticObjectsContainer>();
        course.Put(rows, middle);
    }

    private static MaterialColorAnim.MaterialAnimParams Wears(Material paint, Func<int, Color> color, int road) => new()
    {
        mat = paint,
        showParams = new() { color = color(road), duration = 0.5f },
        hideParams = new() { color = color(0) }
    };

    private static Spot Aside(Spot spot, float away)
    {
        var right = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(new(0, spot.Yaw, 0))) * away;
        return spot.Moved(right.X, right.Z);
    }
}

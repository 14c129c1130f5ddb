using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Three giant pieces fall across the path, and the path becomes a bridge over them.
internal sealed partial class TheWarCourse
{
    private const float BridgeHeight = 4.8f;
    private const float GiantSize = 5;

    // The times at which the line reaches the bridge and leaves it.
    private double BridgeFrom => course.Bar(20.6);
    private double BridgeTo => course.Bar(21.9);

    // The times at which the line passes the giants.
    private double[] Giants => [BridgeFrom + 0.9, BridgeFrom + 1.75, BridgeFrom + 2.6];

    // Each of the three blows that silence the oboe fells a giant.
    private void FellTheGiants()
    {
        const float away = 10.5f;
        string[] kinds = ["Rook", "Bishop", "Knight"];
        foreach (var (i, blow) in Blows(20).Index())
        {
            var spot = course.On(Giants[i]).Straight.Moved(-away, 0).Up(-course.Depth);
            for (var x = 0; x < 4; x++) course.KeepFree(spot.Place + new Vector3(6 * x, 0, 0), 4, Giants[i]);
            var giant = course.Root.Part("Giant", spot.Place);
            giant.Add<Landmark>();
            giant.Part("Rises", default).Flows(course.Bar(18.5) + i * course.Beat, 0.9f, isUpwards: true, Ease.OutBack)
                .Part("Sways", default).Sways(course.Bar(19), course.Beat, 4, new(0, 0, 2.5f))
                .Take(BoardPieces.Toppling(Figure(kinds[i], GiantSize, paints.Ivory, paints.Accent), 0.62f * GiantSize, 0, blow, seconds: 0.9f));
        }
    }

    // Each giant shakes the camera when it lands, and lightning flashes.
    private void ShakeTheBoard()
    {
        var storm = new SceneObject("Falling giants");
        var effects = storm.Add<QuakesAndFlashes>(effects =>
        {
            effects.checkpointTime = (float)course.Bar(21);
            effects.strength = 0.04f;
            effects.quakePower = 0.8f;
            effects.quakeDuration = 0.4f;
            effects.duration = 0.2f;
        });
        foreach (var blow in Blows(20))
        {
            storm.CallsOnce(blow, effects, nameof(effects.ShakeCamera), nameof(effects.ResetEffects));
            storm.CallsOnce(blow, effects, nameof(effects.FlashEffects));
        }

        course.Put(storm, course.On(course.Bar(20)));
    }

    // The planks of the bridge lie flat until the giants throw them up.
    private void LayTheBridge()
    {
        var blows = Blows(20);
        foreach (var plank in course.LayPlanks(BridgeFrom, BridgeTo, paints.Path, 1.7f, 0.1f))
        {
            var place = plank.Transform.LocalPosition;
            var nearest = Giants.Index().MinBy(giant => Math.Abs(CourseWay.Ahead(giant.Item) - place.Z)).Index;
            var floor = course.FloorAt(BridgeFrom).Height - course.FloorAt(BridgeFrom).Thickness / 2;
            var steepness = plank.Transform.LocalEulerAngles.X;
            plank.Rises(blows[nearest], new(0, floor - place.Y, 0), 0.35f).Unfolds(blows[nearest], new(-steepness, 0, 0), 0.35f);
        }
    }
}

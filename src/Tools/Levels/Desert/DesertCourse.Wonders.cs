using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Things that happen in the last night: dunes roll, rocks float, and hands come out of the sand.
internal sealed partial class DesertCourse
{
    // Dunes roll past the line like waves.
    private void RollTheDunes()
    {
        const float behind = 100, seconds = 11;
        // The dunes come to rest before the gorge.
        var spot = course.On(Sand.From).Straight.Up(-course.Depth).Moved(0, -behind - 8);
        var dunes = course.Root.Part("Dunes", spot.Place);
        foreach (var time in course.Beats(course.Bar(36), course.Bar(40), every: 10))
        {
            // Each dune has a component of its own. Otherwise a run could begin with another dune than the run before. The dune is hidden before its time, because
            // it still lies where the run before has left it.
            var wave = dunes.Part("Sinks", default).Leaves(time + seconds - 1.5, new(0, -4, 0), 1.4f).Part("Comes", default).Comes(time, default, 0.05f)
                .Part("Wave", default);
            wave.Solid("Crystal 8", new(0, -0.5f, -behind), new(74, 4.4f, 10), paints.Crest);
            dunes.CallsOnce(time, wave.Add<GroundWave>(static wave => wave.duration = seconds), nameof(GroundWave.Animate));
        }
    }

    // Rocks lose their weight. Some of them are as large as a king.
    private void LiftTheRocks()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(7) - 2, course.Bar(42.5), every: 5).Index())
        {
            var size = i % 2 == 0 ? 5.5f : 2.2f;
            var rock = new SceneObject("Rising");
            rock.Part("Rock", default).Take(Rocks.Boulder(i, size, i % 2 == 0 ? paints.Layers : paints.Stone)).Add<Antigravity>(rise =>
            {
                rise.TriggerTime = (float)time - 1.2f;
                rise.duration = 7;
                rise.rotationDuration = 3.5f;
                rise.high = 16;
            });
            // The shadow shrinks as the rock rises.
            rock.Part("Shadow", default).Swells(time - 1.2, 4, 1, new(0.01f, 1, 0.01f)).Casts(1.3f * size, 0.8f * size, paints.Deep);
            if (course.FindRoom(time + 1.8, i % 4 < 2, 0.6f * size, 10, 5, 26) is { } spot) course.Put(rock, spot);
        }
    }

    // At noon, the sun dazzles. The glare moves with the camera, because the sun is far away.
    private void Dazzle()
    {
        const float away = 84, rise = 20;
        var (from, to) = (course.Song.End - 2.2, course.Song.End + 8);
        var middle = course.Way.MeanX(course.Song.End - 1, 8, 0.1);
        var camera = CourseWay.Ahead(from) - 36;
        var noon = new SceneObject("Noon", course.Root);
        var glare = noon.Part("Glare", new(middle, course.On(course.Song.End).Place.Y + rise, camera + away));
        glare.Add<LensFlare>(static flare =>
        {
            flare.Picture = Resources.Load<Sprite>("pictures/glow")!;
            flare.Color = new(1, 0.93f, 0.7f, 0.36f);
            flare.Size = 0.42f;
            flare.Radius = 24;
            flare.Spots = [new(0, 1, Color.White), new(0.55f, 0.16f, new(1, 0.8f, 0.5f)), new(0.8f, 0.1f, Color.White), new(1.25f, 0.24f, new(0.6f, 0.9f, 1))];
        });
        noon.SwitchesOn(glare, from, to);
        noon.Calls(from + 0.02, glare.Add<FlareMovement>(), nameof(FlareMovement.StartFollow));
    }

    // With each tap, a hand of stone comes out of the sand behind the corner.
    private void ShowHands()
    {
        const float size = 7, away = 6.4f;
        foreach (var (i, tap) in course.Song.Taps.Where(tap => tap > course.Bar(35.9) && tap < course.Bar(41.9)).Index())
        {
            // The colossus stands here.
            if (tap > course.Bar(37.9) && tap < course.Bar(39.5)) continue;
            var spot = course.Beyond(tap, away).Straight.Up(-course.Depth);
            if (!course.TryTake(spot.Place, 1.6f, 0, tap)) continue;
            var side = i % 2 == 0 ? 1 : -1;
            var hand = new SceneObject("Hand out of the sand");
            hand.Part("Sinks", default).Leaves(tap + 1.1, new(0, -1.3f * size, 0), 0.8f)
                .Part("Shoots up", default).Comes(tap - 0.12, new(0, -1.2f * size, 0), 0.35f)
                .Part("Waves", default, new(0, 24 * side, 0)).Sways(tap, 2 * beat, 8, new(0, 8, 9)).Take(DesertHand.Build(size, side, paints.King));
            hand.Part("Heap", default).Grows(tap - 0.12, 0.3f).Bury(i, default, new(5, 0.9f, 4.4f), paints.Slope);
            course.Put(hand, spot);
        }
    }
}

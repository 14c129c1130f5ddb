/*
 * Places what stands or flies beside the path from the fifth phrase on, with times taken from the
 * music through the shared `course` and looks from `paints`. BeatDrums sets up the standing drums
 * and calls ThrowUp for those that toss the line. Feast sets the times for the finale and leaves
 * single rockets, sky flowers and lanterns to Shoot, OpenSkyFlowers and Rise. Places are found
 * from the time at which the line gets there, so a change of a time also moves the object.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Drums, fireworks, and lanterns that rise into the sky.
internal sealed partial class ChinaCourse
{
    // The outlines of the pictures on the signs.
    private static readonly string[] Pictures =
    [
        "-0.5,-0.3 -0.2,0 0.1,0.3 0.5,0 0.1,-0.3 -0.2,0 -0.5,0.3", "0.3,-0.5 -0.2,-0.4 -0.45,0 -0.2,0.4 0.3,0.5 0,0.25 -0.1,0 0,-0.25",
        "-0.2,-0.5 -0.4,0.4 0.4,0.4 0.2,-0.5", "-0.5,-0.4 -0.15,0.4 0.05,0 0.2,0.2 0.5,-0.4",
    ];

    // A green spirit leaps from the line into a lantern beside the path.
    private void CallTheSpirit()
    {
        var spot = course.OnGround(course.Bar(30.1), true, 5).Straight;
        // Reserves the spot, so that pieces which search for free room later stay off the lantern.
        course.KeepFree(spot.Place, 1.4f, spot.Time);
        var light = new Color(0.4f, 0.9f, 0.7f, 0.7f);
        course.Put(Festival.SpiritLantern(course.Phrase(5) + 0.1, 4.6f, paints.Wood, paints.Window, paints.Fires[2], paints.Glow, light), spot);
    }

    // Some drums stand beside the path, and others throw the line up.
    private void BeatDrums()
    {
        var from = course.Phrase(5);
        var to = course.Phrase(6);
        double[] strokes = [.. course.Song.Notes("taiko", 5)];
        // Tries the sizes from large to small and stops at the first that fits. If not even 1.4
        // finds room, this beat gets no drum. KeepWeaveFree has to reserve the dragons' places
        // before this search.
        foreach (var (i, time) in course.Beats(from - 1, to - 2, every: 2).Index())
            foreach (var size in new[] { 3.6f, 2.8f, 2, 1.4f })
            {
                if (course.FindRoom(time + 1, i % 2 == 0, 1.1f * size, 1.5f * size, 0.6f, 14) is not { } spot) continue;
                course.Put(Festival.Drum(strokes, size, paints.Mane, paints.Belly, paints.Gold), spot.Straight);
                break;
            }

        foreach (var number in new[] { 32, 32.5 }) ThrowUp(course.Bar(number) + 0.18);
    }

    private void LightCrackers()
    {
        foreach (var (i, time) in new[] { course.Bar(31), course.Bar(32), course.Bar(37.5), course.Bar(39) }.Index())
        {
            var crackers = Festival.Crackers(20 * i, 3.4f, paints.Wood, paints.Red, paints.Fires[0]);
            // Tell runs only for crackers that found a place. They stand where the line is 0.6
            // seconds after their time.
            if (course.PutFree(crackers, time + 0.6, i % 2 == 1, 1.6f, 3.4f, 0.8f, 10)) course.Tell(crackers, time);
        }
    }

    /// <summary>
    /// Builds a drum under the line and makes the line jump from it at `time`.
    /// </summary>
    private void ThrowUp(double time)
    {
        const float seconds = 0.27f, height = 1.5f;
        var place = course.On(time).Place;
        var drum = new SceneObject("Spring drum", course.Root);
        drum.Transform.LocalPosition = place;
        var skin = course.FloorAt(time).Width;
        drum.Solid("Cylinder 24", new(0, -0.69f, 0), new(skin + 2, 1.2f, skin + 2), paints.Mane);
        // Both discs share a centre, so the smaller one is made thicker to show above the wider
        // one.
        drum.Solid("Cylinder 24", default, new(skin + 1.6f, 0.068f, skin + 1.6f), paints.Belly);
        drum.Solid("Cylinder 24", default, new(skin + 0.7f, 0.088f, skin + 0.7f), paints.Mane);
        // The top of the jump lies as far ahead as the line runs in 0.27 seconds, so going up and
        // coming down take 0.54 seconds together.
        var top = drum.Part("Top", new(0, height, CourseWay.Ahead(seconds))).Transform;
        var jump = drum.Add<JumpUpAnim>(jump => jump.descubeTrans = top);
        drum.CallsOnce(time, jump, nameof(jump.PlayJumpAnimByGravity));
        // Gravity is reset 0.1 seconds after the landing, not during the jump. A jump at 60 lands
        // at 60.54, and the reset follows at 60.64.
        drum.Calls(time + 2 * seconds + 0.1, jump, nameof(jump.ResetGravity));
        course.Jumps.Add((time, time + 2 * seconds));
    }

    private void Feast()
    {
        var drums = course.Phrase(5);
        var climax = course.Phrase(7);
        var end = course.Song.End;
        // Low fireworks during the drums, and high ones around the finish.
        foreach (var (i, time) in course.Beats(drums + 2 * beat, course.Phrase(6) - 1, every: 4).Index()) Shoot(i, time, new(i % 2 == 0 ? -2 : 2, 5, 6));
        foreach (var (i, time) in course.Beats(end - 5, end + 2, every: 4).Index()) Shoot(i, time, new(i % 2 == 0 ? -6 : 6, 20 + 6 * Any(i, 33), 20));
        OpenSkyFlowers(course.Bar(44), end - 2);

        var sky = course.Put(new SceneObject("Light of rockets"), course.On(climax));
        var light = sky.Add<FireworksLight>(light =>
        {
            light.defaultColor = Color.White;
            light.defaultIntensity = 0.92f;
            light.intensity = 1;
            light.appearDuration = 0.08f;
            light.fadeDuration = 0.7f;
            light.newColor = [new(1, 0.93f, 0.8f), new(1, 0.88f, 0.84f), new(0.84f, 1, 0.95f), new(1, 0.97f, 0.9f)];
        });
        foreach (var (i, time) in course.Beats(course.Bar(45), course.Phrase(8), every: 2).Index())
        {
            var flash = sky.Part("Flash", default).Add<TimeAnimator>(flash =>
            {
                flash.TriggerTime = (float)time;
                flash.RetriggerOnCheckpoints = false;
            });
            // The flashes go through the colours in turn, so `newColor` must be filled before this
            // loop and must not be empty.
            flash.OnTriggered.Wire(light, nameof(light.PlayLightEffect), i % light.newColor.Count);
            // One flash is enough to stop the light on a reset, since all of them share it.
            if (i == 0) flash.OnReseted.Wire(light, nameof(light.StopLightEffect));
        }

        (string, Material)[] signs = [.. Pictures.Zip([paints.Paper, paints.Window, paints.Red, paints.Paper])];
        // The start of the signs is rounded to a whole number of beats: with a beat of 0.5, 10.3
        // becomes 10.5.
        foreach (var (i, time) in course.Beats(climax - 6, climax - 2, every: 9).Index())
            course.PutFree(Festival.Signs(Math.Round((time - Ahead) / beat) * beat, beat, 7, paints.Wood, paints.Mane, paints.Dark, signs),
                time, i % 2 == 0, 6, 6, 1, 20);
        AddHouses(climax - 0.5, end + 10, every: 3, floors: 3, leftGap: 10);
        const int lanterns = 48;
        // Spreads the starts evenly from 4 seconds before the climax to just short of 4 seconds
        // after the song. The product is a double, so the division drops no fraction.
        for (var i = 0; i < lanterns; i++) Rise(i, climax - 4 + (end + 8 - climax) * i / lanterns);
    }

    // Large fireworks burst in the sky: five at once, and then one after the other.
    private void OpenSkyFlowers(double from, double to)
    {
        Color[] lights = [Palette.Read("#FF3A24"), Palette.Read("#FFB428"), Palette.Read("#2CE078")];
        var sky = BesideTheLine();
        var turned = sky.Part("Turned", default, new(0, FeastView, 0));
        // The middle flower is the highest, largest and earliest: the heights are 10.4, 14.9,
        // 16.4, 14.9 and 10.4. Adding 3 to `i` keeps the colour index from being negative.
        for (var i = -2; i <= 2; i++)
            turned.Part("Flower", new(6.2f * i, 16.4f - 1.5f * i * i, 38))
                .Take(SkyFlower.Build(from - 0.1 + 0.05 * Math.Abs(i), 8.4f - 0.9f * Math.Abs(i), lights[(i + 3) % lights.Length]));
        foreach (var (i, time) in course.Beats(from + 2 * beat, to, every: 1).Index())
        {
            var isLate = time > course.Phrase(8) - 0.5;
            // Flowers change sides with each beat, but in the last 4 seconds of the song and after
            // it they all open on the right.
            var side = i % 2 == 0 && time < course.Song.End - 4 ? -1 : 1;
            var size = 7 + 1.6f * Any(i, 37);
            var place = new Vector3(side * (10 + 1.5f * Any(i, 33)) - 0.8f, 14 + 3 * Any(i, 38), 38);
            (isLate ? sky : turned).Part("Flower", place).Take(SkyFlower.Build(time, size, lights[i % lights.Length]));
        }
    }

    private void Shoot(int number, double time, Vector3 way)
    {
        // The rocket stands where the line arrives 2.6 seconds after the launch, so it goes up
        // ahead of the line.
        var spot = course.OnGround(time + 2.6, number % 2 == 0 && way.X < 7, 5 + 3 * Any(number, 32));
        course.Put(Festival.Rocket(time, way, paints.Fires[number % paints.Fires.Length], paints.Window), spot.Straight);
    }

    // Adds a lantern that rises into the sky.
    private void Rise(int number, double time)
    {
        const float seconds = 9;
        var lantern = new SceneObject("Sky lantern");
        // The line passes at `time + 4.5`, half of the 9 seconds, when the evenly eased rise is
        // halfway up.
        var part = lantern.Part("Flight", default).Comes(time, default, 0.2f);
        var rise = part.Part("Rise", default).Floats(time, seconds, 1, new(3 * Any(number, 34) - 1.5f, 9 + 8 * Any(number, 35), 0), Ease.InOutSine);
        AddPaper(rise, new(0, 0.7f, 0), 1.15f, number % 3 == 0 ? paints.Red : paints.Paper);
        // Early lanterns rise only on the right. On the left they could pass in front of the camera.
        course.Put(lantern, course.OnGround(time + 4.5, number % 4 == 0 && time > course.Phrase(8) - 3, 8 + 15 * Any(number, 36)));
    }
}

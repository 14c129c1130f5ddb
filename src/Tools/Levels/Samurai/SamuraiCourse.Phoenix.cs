using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The phoenix on the paper, and the sword above the phoenix.
internal sealed partial class SamuraiCourse
{
    // Times in seconds at which the phoenix takes off, and begins to sink. Both last `Rising` seconds.
    private double TakesOff => course.Bar(21.9375);
    private double Sinks => course.Bar(23.0625);
    private const float Rising = 1.6f;

    // Height on the screen of the sword, in world units above the middle.
    private const float InSight = 4.25f;

    // Paints a phoenix below the path, stroke by stroke. The phoenix carries the path over the clouds, and flies off ahead.
    private void PaintThePhoenix()
    {
        const float ahead = 3.5f;
        var leaves = course.Phrase(6) - beat;
        Follow("Phoenix", course.Root, 0.16f).Take(FireBird.Build(course.Bar(20), beat, paints.Flat, paints.Shade, paints, isFanned: true));
        Follow("Shadow", OnPaper(), 0.12f).Part("Moves aside", default).Grows(TakesOff, 0.1f)
            .Floats(TakesOff, Rising, 1, new(-5, 0, -5)).Floats(Sinks, Rising, 1, default).Solid("Sheets " + FireBird.Shadow, default, new(0.9f), paints.Mist);
        PaintClouds();

        // Returns a part that goes along with the line, `height` units above the paper, until the phoenix flies off.
        SceneObject Follow(string name, SceneObject parent, float height)
        {
            var flight = parent.Part(name, new(0, -5, 0));
            flight.Add<LineCompanion>(goes =>
            {
                goes.LerpSpeed = new(2, 0, 60);
                goes.offset = new(0, height - Depth - 0.5f, ahead);
            });
            return flight.Part("Leaves", default).Leaves(leaves, new(0, 0, 90), 1.4f);
        }
    }

    // Returns a part that lies on the white paper, which sinks far below the path while the phoenix flies.
    private SceneObject OnPaper() =>
        course.Root.Part("Paper", default).Floats(TakesOff, Rising, 1, new(0, -12, 0)).Floats(Sinks, Rising, 1, default);

    // Clouds drift between the paper and the phoenix.
    private void PaintClouds()
    {
        foreach (var (i, time) in course.Beats(TakesOff + 0.5, Sinks + 1.6, every: 0.6).Index())
        {
            var length = 5 + 6 * Any(i, 85);
            var from = new Vector3(i % 2 == 0 ? -60 : 60, 0, 0);
            var cloud = new SceneObject("Cloud");
            var drifts = cloud.Part("Leaves", default).Leaves(Sinks + 0.3, from, 0.9f)
                .Part("Drifts", default, new(90, 0, 0)).Comes(TakesOff + 0.1, from, 1.1f, Ease.OutCubic);
            foreach (var (layer, paint) in new[] { (0, paints.Shallow), (1, paints.Steel) })
                drifts.Part("Bands", new(0.4f * layer, 0.4f * layer, 0))
                    .Cut(layer, paint, Cutout.Band(length, 0.9f), Cutout.Band(0.6f * length, 0.9f, 0.7f * length, 1.7f));
            var spot = course.On(time).Straight;
            course.Put(cloud, spot with { Place = new(MiddleAt(time) + 52 * Any(i, 86) - 26, -5, spot.Place.Z) });
        }
    }

    // A sword thrusts across the screen above the phoenix. Its steel mirrors the sun and the two swordsmen.
    private void ThrustTheSword(SceneObject stage)
    {
        var from = course.Bar(23);
        var to = course.Phrase(6);
        // The steel shows the picture upside down.
        var eye = stage.Part("Eye on the duel", default, new(2, -6, 180)).Add<Camera>(static camera =>
        {
            camera.Order = -2;
            camera.FieldOfView = 28;
            camera.Background = Palette.Read("#F3EFE7");
        });
        // The mirror is an object of its own, because it moves to the camera rig during a run.
        course.Put(new SceneObject("Mirror"), course.On(from)).Add<CameraMirror>(mirror =>
        {
            mirror.MirrorCamera = eye;
            mirror.MirrorMat = paints.Mirror;
            mirror.TextureSize = 512;
        });
        var piece = new SceneObject("Sword");
        piece.SwitchesOn(eye.SceneObject, from - 0.4, to + 0.2);
        MoveTheSword(piece.Part("Hand", default), from - 0.25, (float)(to - from) + 0.4f);
        course.Put(piece, course.On(from).Straight with { Place = default });
    }

    // Moves a sword into the screen, lets it almost stop there, and moves it out again.
    private void MoveTheSword(SceneObject hand, double time, float seconds)
    {
        const float left = -22, right = 24;
        const string place = "LocalPosition.X";
        hand.Add<Foreground>();
        hand.Part("Sword", new(left, InSight, 9)).Part("Turned", default, new(0, 0, 3)).Take(Katana.Build(paints));
        var thrust = Clips.Once("Thrust", seconds, ("Sword", place, [(0, left), (0.25f, -0.4f), (seconds - 0.3f, 2), (seconds, right)]));
        hand.Add<Animator>(sword => sword.States = Clips.States(Clips.Of("Rest", 1, ("Sword", place, [(0, left)])), ("sword", 1, thrust)));
        hand.Add<TimeVireoAnimator>(play =>
        {
            play.TriggerTime = (float)time;
            play.RetriggerOnCheckpoints = false;
            play.animParams = [new() { animName = thrust.Name }];
        });
    }
}

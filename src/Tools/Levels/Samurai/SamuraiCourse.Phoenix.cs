using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The phoenix on the paper, and the sword above the phoenix.
internal sealed partial class SamuraiCourse
{
    // Height on the screen of the sword, in world units above the middle.
    private const float InSight = 4.25f;

    // Paints a phoenix below the path, stroke by stroke. The phoenix flies off ahead when the hurry ends.
    private void PaintThePhoenix()
    {
        var flight = course.Root.Part("Flight", new(0, -5, 0));
        flight.Add<LineCompanion>(static goes =>
        {
            goes.LerpSpeed = new(2, 0, 60);
            goes.offset = new(0, 0.16f - Depth - 0.5f, 3.5f);
        });
        flight.Part("Leaves", default).Leaves(course.Phrase(6) - beat, new(0, 0, 90), 1.4f)
            .Take(FireBird.Build(course.Bar(20), beat, paints.Flat, paints.Shade, paints, isFanned: true));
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

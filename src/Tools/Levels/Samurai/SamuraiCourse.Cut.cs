using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sword cuts, some of which split the screen.
internal sealed partial class SamuraiCourse
{
    // Colour of the air on the right half of the split screen.
    private static Color Night => new(0.1f, 0.09f, 0.12f);

    // Splits the screen into day and night. A second camera draws the right half, which slides into place along the cut.
    private void SplitTheScreen(double from, double to)
    {
        // Half of the gap between the two halves, as a share of the screen.
        const float gap = 0.003f;
        var piece = new SceneObject("Cut", course.Root);
        piece.Add<Foreground>();
        var eye = piece.Part("Eye", default);
        eye.Add<Camera>(camera => (camera.Order, camera.Background) = (1, Night));
        eye.Add<offsetCam>(cut => (cut.cut, cut.r) = (true, new(0.5f + gap, 0, 0.5f - gap, 1)));
        eye.Add<CameraRenderSettings>(look =>
        {
            look.fogEnabled = true;
            look.fogColor = Night;
            look.fogStartDistance = -4;
            look.fogEndDistance = 96;
            look.ambientLight = Color.White;
        });
        eye.Add<SplitView>(split => (split.Kept, split.Slip) = (new(0, 0, 0.5f - gap, 1), new(0, -2.4f, 0)));
        piece.SwitchesOn(eye, from, to);
    }

    // A sword thrusts across the sky while the blade plays alone. The landscape is reflected in its steel.
    private void ThrustTheSword()
    {
        const float seconds = 1.1f, left = -70, right = 80, height = 14.6f;
        var from = (float)LastNote;
        var piece = new SceneObject("Sword");
        var eye = piece.Part("Eye on the land", default)
            .Part("Turned", default, new(9, 4, 0))
            .Add<Camera>(static camera => (camera.Order, camera.FieldOfView) = (-2, 20));
        eye.SceneObject.Parent!.Add<LineCompanion>(static behind => (behind.LerpSpeed, behind.offset) = (new(4), new(0, 15, 8)));
        // The mirror is an object of its own, because it moves to the camera rig during a run.
        course.Put(new SceneObject("Mirror"), course.On(from)).Add<CameraMirror>(mirror =>
        {
            mirror.MirrorCamera = eye;
            mirror.MirrorMat = paints.Mirror;
            mirror.TextureSize = 800;
        });
        piece.SwitchesOn(eye.SceneObject, from - 0.2, from + seconds);

        var hand = piece.Part("Hand", default);
        hand.Add<Foreground>();
        hand.Part("Sword", new(left, height, 30)).Part("Turned", default, new(0, 0, 5)).Take(Katana.Build(paints));
        // The sword almost stops on the beat.
        var thrust = Clips.Once("Thrust", seconds, ("Sword", "LocalPosition.X", [(0, left), (0.25f, 1), (0.8f, 4), (seconds, right)]));
        hand.Add<Animator>(sword => sword.States = Clips.States(Clips.Of("Rest", 1, ("Sword", "LocalPosition.X", [(0, left)])), ("sword", 1, thrust)));
        hand.Add<TimeVireoAnimator>(play =>
        {
            play.TriggerTime = from - 0.25f;
            play.RetriggerOnCheckpoints = false;
            play.animParams = [new() { animName = thrust.Name }];
        });
        course.Put(piece, course.On(from).Straight with { Place = default });
    }

    // Adds a blade that flashes across the screen once, at an angle in degrees. `height` is its distance above the middle of the screen.
    private void Flash(double time, float angle, float height)
    {
        // X coordinate at which the blade waits for its cut.
        const float outside = 9;
        var piece = new SceneObject("Flash", course.Root);
        piece.Add<Foreground>();
        piece.Part("Way", new(0, height, 4), new(0, 0, angle)).Part("Edge", new(outside, 0, 0)).Board("-3,0 0,0.13 3,0 0,-0.13", default, 1, 1, 0.001f, paints.Edge);
        var rest = Clips.Of("Rest", 1, ("Way/Edge", "LocalPosition.X", [(0, outside)]));
        var cut = Clips.Once("Cut", 0.26f, ("Way/Edge", "LocalPosition.X", [(0, outside), (0.1f, 0), (0.26f, -outside)]));
        piece.Add<Animator>(blade => blade.States = Clips.States(rest, ("cut", 1, cut)));
        piece.Add<TimeVireoAnimator>(blow =>
        {
            blow.TriggerTime = (float)time - 0.1f;
            blow.RetriggerOnCheckpoints = false;
            blow.animParams = [new() { animName = cut.Name }];
        });
    }
}

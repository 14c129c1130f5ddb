/*
 * Builds small props from simple solids whose components react to a moment of the song. Each
 * method makes a root object, hangs parts below it and returns the root for the caller to place;
 * the methods share no state. In the mobile and the cups, a `TimeAnimator` on the root holds the
 * trigger time and calls the wired methods by name. Its `OnReseted` wiring undoes what
 * `OnTriggered` did, so a change to one needs its counterpart in the other. All dimensions are
 * multiples of `size`, so a piece keeps its proportions at any scale.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Game.AnimContainer;

namespace Segno.Tools;

/// <summary>Small objects for tables and shelves. Most face the player. Times are seconds of the song.</summary>
public static class Toys
{
    /// <summary>Builds toy planes on a wheel that turns from `time` on. Each plane then rises and sinks independently.</summary>
    public static SceneObject Mobile(double time, int planes, float size, Material stick, Material paper, Material accent)
    {
        var piece = new SceneObject("Mobile");
        piece.Solid("Prism 6", new(0, size, 0), new(0.12f * size, 2 * size, 0.12f * size), stick);
        var wheel = piece.Part("Wheel", new(0, 2 * size, 0));
        wheel.Solid("Cylinder 16", default, new(0.4f * size, 0.1f * size, 0.4f * size), accent);
        for (var i = 0; i < planes; i++)
        {
            // The float factor keeps fractions of a degree: 4 planes stand at 0, 90, 180 and 270
            // degrees, 7 planes about 51.4 apart. With no planes the loop, and so the division, is
            // skipped.
            var arm = wheel.Part("Arm", default, new(0, 360f * i / planes, 0));
            arm.Solid("Cube", new Vector3(0.6f, 0, 0) * size, new Vector3(1.2f, 0.04f, 0.04f) * size, stick);
            // Both ends are relative to the arm, so a plane keeps its distance from the pole while
            // it moves. At size 2 it travels between 1 and 1.8 units below the arm.
            var (high, low) = (new Vector3(1.2f, -0.5f, 0) * size, new Vector3(1.2f, -0.9f, 0) * size);
            // Starts at `high`, which is also the animation's start value, so the plane needs no
            // jump when its flight begins.
            var plane = arm.Part("Plane", high);
            foreach (var side in new[] { -1, 1 }) plane.Part("Wing", default, new(90, 0, side * 16)).Wedge(0.9f * size, 0.5f * size, side < 0 ? paper : accent);
            plane.Add<AnimContainer>(flight =>
            {
                flight.useIndependentTime = false;
                flight.loopCount = -1;
                flight.loopType = LoopKind.Yoyo;
                flight.onLoopStopRewind = true;
                flight.anims = [new() { animType = AnimType.LocalPosition, animEase = Ease.InOutSine, startValue = high, endValue = low }];
            });
        }

        wheel.Add<Rotate>(turn =>
        {
            // A full turn ends in the orientation it began with, and linear easing keeps the speed
            // at 72 degrees per second across the seam between loops.
            turn.rotate = new(0, 360, 0);
            turn.duration = 5;
            turn.easeType = Ease.Linear;
            turn.loop = true;
        });
        var start = piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time);
        var flights = wheel.Add<PlainsAnims>();
        start.OnTriggered.Wire(flights, nameof(PlainsAnims.StartAnim));
        start.OnReseted.Wire(flights, nameof(PlainsAnims.StopAnim));
        return piece;
    }

    /// <summary>Builds a die that appears at `time` and tumbles endlessly.</summary>
    public static SceneObject Die(double time, float size, Material side, Material dots)
    {
        var piece = new SceneObject("Die");
        var die = piece.Part("Die", new(0, size, 0));
        die.Solid("Cube", default, new(size), side);
        // The three turns lay one cylinder along each axis. Being 1.04 times as long as the cube,
        // it sticks out by 0.02 of `size` at both ends, which gives a dot on each of two opposite
        // faces.
        foreach (var turn in new Vector3[] { default, new(90, 0, 0), new(0, 0, 90) })
            die.Part("Dots", default, turn).Solid("Cylinder 10", default, new(0.3f * size, 1.04f * size, 0.3f * size), dots);
        die.Add<randomRot>(tumble => tumble.rotationSpeed = 2.5f);
        piece.Add<ObjRendEnabler>(shows => (shows.TriggerTime, shows.rendererEnabled) = ((float)time, true));
        return piece;
    }

    /// <summary>Builds two cups with a ball below the left one. At `time` both cups disappear, and the ball lies where the right cup stood.</summary>
    public static SceneObject Cups(double time, float size, Material cup, Material ball)
    {
        var piece = new SceneObject("Cups");
        var (left, right) = (new Vector3(-size, 0.3f * size, 0), new Vector3(size, 0.3f * size, 0));
        var cups = piece.Part("Cups", default);
        foreach (var (i, place) in new[] { left, right }.Index())
            cups.Solid("Cone 12", place + new Vector3(0, 0.4f * size, 0), new Vector3(1.2f, 1.7f, 1.2f) * size, cup)
                .Add<BoxItem>(number => number.location = i);
        // The ball hangs on the root and not on `cups`, so that hiding the cups leaves it visible.
        var hidden = piece.Part("Ball", left);
        hidden.Solid("Sphere 12", default, new(0.6f * size), ball);
        // Two movers share the ball, one for each direction; the reset plays `back` to return it
        // to the left for another run.
        var (there, back) = (hidden.Add<MovePostion>(move => move.endPostion = right), hidden.Add<MovePostion>(move => move.endPostion = left));
        var lifted = cups.Add<ObjectRenderersDisablerEnabler>();
        piece.Add<InEditorEnabler>(look => look.thingToHideFather = cups);

        var trick = piece.Add<TimeAnimator>(trick => trick.TriggerTime = (float)time);
        trick.OnTriggered.Wire(there, nameof(MovePostion.Play));
        trick.OnTriggered.Wire(lifted, nameof(lifted.DisableMeshes));
        trick.OnReseted.Wire(back, nameof(MovePostion.Play));
        trick.OnReseted.Wire(lifted, nameof(lifted.EnableMeshes));
        return piece;
    }
}

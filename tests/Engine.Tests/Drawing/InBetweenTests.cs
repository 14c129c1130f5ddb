/*
 * Checks the pictures drawn between two steps, where a share of 0 shows the state before the last
 * step and 1 the state after it. The tests run steps to settle a scene, change it, run one more
 * step and then call `Draw` with several shares. `Draw` advances nothing, so the same pair of
 * states can be looked at repeatedly and in any order.
 */
namespace Segno.Engine.Tests;

public class InBetweenTests : DrawingTest
{
    public InBetweenTests() => Host.DrawsBetween = true;

    [Fact]
    public void WhatGlidesIsOnItsWayAndWhatJumpsIsThere()
    {
        var still = Box(new(0, 0, 10));
        var glider = Box(new(1, 0, 10));
        var head = Box(new(2, 0, 10));
        var jumper = Box(new(3, 0, 10));
        // Settles the boxes first, so that the states before and after the last step agree until
        // something is moved.
        Host.Step(2);
        glider.Transform.Position += new Vector3(0.4f, 0, 0);
        head.Transform.Position += new Vector3(0.4f, 0, 0);
        head.Transform.EulerAngles = new(0, 90, 0);
        // A move of 6 units in one step counts as a jump, so the box is at -3 for every share
        // below, while the moves of 0.4 are divided: 1 + 0.75 * 0.4 = 1.3.
        jumper.Transform.Position = new(-3, 0, 10);
        Camera.Transform.Position = new(0, 0.2f, 0);
        Host.Step();
        // Added after the step, so it is missing from the next three pictures and appears as -2
        // only after another step.
        Box(new(-2, 0, 10));

        Assert.Equal([-3, 0, 1.3f, 2.3f], Places(0.75f));
        Assert.Equal([-3, 0, 1.1f, 2.1f], Places(0.25f));
        Assert.Equal([-3, 0, 1.4f, 2.4f], Places(1));
        // The camera rose by 0.2, a quarter of which is 0.05. The view matrix moves the world the
        // opposite way, hence the minus sign.
        Assert.Equal(-0.05f, Draw(0.25f, pass => pass.View.M42), 5);
        Host.Step();
        // Nothing moved in the last step, so even a share of 0 shows the final places.
        Assert.Equal([-3, -2, 0, 1.4f, 2.4f], Places(0));
        Assert.True(still.IsVisible);

        // Rounds and sorts the places, so the result does not depend on the order of drawing.
        float[] Places(float share) => Draw(share, pass => pass.Instances.ToArray().Select(instance => MathF.Round(instance.World.M41, 4)).Order().ToArray());
    }

    [Fact]
    public void PicturesAndParticlesMoveWithTheRest()
    {
        var canvas = World.Add(SceneObject.Rect("canvas"));
        canvas.Add<Canvas>();
        var label = SceneObject.Rect("label", canvas);
        label.Add<Image>();
        World.Add(new SceneObject("spark")).Add<ParticleSystem>(made =>
        {
            made.RateOverTime = 0;
            // A size that changed with age would move the particle's left edge too and spoil the
            // measured distance.
            made.StartSpeed = default;
            made.SizeOverLife = null;
        })
            .Emit(1, new(0, 0, 10), new(6, 0, 0), lifetime: 9);
        Host.Step(2);
        var place = Left(1);
        label.RectTransform.LocalPosition += new Vector3(10, 0, 0);
        Host.Step();

        // In one step of 1/60 s the particle covers 6 / 60 = 0.1 and the label 10 units, so half a
        // step gives 0.05 and 5.
        Assert.Equal([0.05f, 5], Moved(0.5f));
        Assert.Equal([0, 0], Moved(0));
        Assert.Equal([0.1f, 10], Moved(1));

        float[] Moved(float share)
        {
            var now = Left(share);
            return [MathF.Round(now[0] - place[0], 3), MathF.Round((now[1] - place[1]) * Canvas.UnitsPerWorldUnit, 1)];
        }

        // Returns the left edge of the particle, then that of the label, because the world is drawn before the canvas.
        float[] Left(float share)
        {
            var places = new List<float>();
            Draw(share, pass => { if (pass.Vertices.Length > 0) places.Add(pass.Vertices[0].Position.X); return 0; });
            return [.. places];
        }
    }

    [Fact]
    public void TheSkyFillsEachPicture()
    {
        (Camera.Clear, SceneLook.Sky) = (CameraClear.Sky, new(Shaders.Sky));
        Host.Step(2);
        Camera.Transform.EulerAngles = new(10, 15, 0);
        Host.Step();
        // Dividing by w gives places from -1 to 1 across the picture. The sky fits only if its
        // corners follow the camera's halfway rotation, not that of either step.
        var corners = Draw(0.5f, pass => pass.Vertices.ToArray().Select(vertex => Vector4.Transform(vertex.Position, pass.View * pass.Projection)).ToArray());
        Assert.Equal(4, corners.Length);
        Assert.All(corners, corner => Assert.Equal((1, 1), (MathF.Abs(corner.X / corner.W), MathF.Abs(corner.Y / corner.W)),
            (a, b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) < 0.001f));
    }

    /// <summary>
    /// Draws one picture without running a step and returns what `look` gave for the last pass, or
    /// the default value if there was no pass.
    /// </summary>
    private T Draw<T>(float share, Func<DrawPass, T> look)
    {
        T seen = default!;
        var device = (HeadlessDevices.Graphics)Painter.Device;
        device.Drawn = pass => seen = look(pass);
        Host.Draw(share);
        device.Drawn = null;
        return seen;
    }
}

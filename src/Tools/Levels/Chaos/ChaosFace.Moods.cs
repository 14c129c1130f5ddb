using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// How the face moves. All times are seconds of the song.
internal sealed partial class ChaosFace
{
    /// <summary>Makes the eyes blink.</summary>
    public ChaosFace Blinks(params IEnumerable<double> times)
    {
        foreach (var eye in Eyes)
            eye.Lid.Answers(At(times), static lid =>
            {
                lid.move = new(0, -1.6f, -0.55f);
                lid.attack = 0.08f;
                lid.release = 0.22f;
            });
        return this;
    }

    /// <summary>Makes the eyes glance aside at these times: to the left with -1, to the right with 1.</summary>
    public ChaosFace Glances(int side, params IEnumerable<double> times)
    {
        foreach (var eye in Eyes)
            eye.Look.Held("Glances").Answers(At(times), look =>
            {
                look.move = new(0.85f * side, -0.15f, 0.12f);
                look.attack = 0.1f;
                look.release = 1.3f;
            });
        return this;
    }

    /// <summary>Makes each eye jump towards the nose at its own notes.</summary>
    public ChaosFace Squints(IEnumerable<double> left, IEnumerable<double> right)
    {
        foreach (var (eye, times) in Eyes.Zip([left, right]))
            eye.Look.Held("Squints").Answers(At(times), look =>
            {
                look.move = new(-0.8f * eye.Side, -0.1f, 0.1f);
                look.release = 0.9f;
            });
        return this;
    }

    /// <summary>Opens the mouth at these times, to a share of its full size.</summary>
    public ChaosFace Sings(float wide, float release, params IEnumerable<double> times)
    {
        Open.Answers(At(times), open =>
        {
            open.stretch = Vector3.Lerp(Vector3.One, Vector3.One / Shut, wide);
            open.attack = 0.12f;
            open.release = release;
        });
        return this;
    }

    /// <summary>Lets the moustache swing to and fro with each beat, like a pendulum.</summary>
    public ChaosFace Ticks(double from, double to, float beat, float degrees = 9)
    {
        Moustache.Held("Ticks").Sways(from, beat, 2 * (int)Math.Round((to - from) / beat / 2), new(0, 0, degrees));
        return this;
    }

    /// <summary>Tilts and moves the eyebrows, for good. Positive angles look angry, negative ones sad.</summary>
    public ChaosFace Frowns(double time, float degrees, float up = 0, float seconds = 0.2f)
    {
        foreach (var eye in Eyes)
            eye.Brow.Held("Frown").Floats(time, seconds, 1, new(0, up, 0)).Ticks(time, seconds, 1, new(0, 0, degrees * eye.Side));
        return this;
    }

    /// <summary>Swells the body a little more with each of these times, and keeps it so.</summary>
    public ChaosFace Fattens(Vector3 scale, params IEnumerable<double> times)
    {
        const float seconds = 0.2f;
        foreach (var time in times)
        {
            grown = grown.Held("Fattens").Swells(time, seconds, 1, scale, Ease.OutBack);
            foreach (var eye in Eyes) eye.Ball.Held("Spreads").Floats(time, seconds, 1, new(2.2f * (scale.X - 1) * eye.Side, 0, 0));
        }

        return this;
    }

    /// <summary>Closes the eyes until `time`.</summary>
    public ChaosFace Sleeps(double time)
    {
        var shut = new Vector3(0, -1.4f, -1.1f);
        foreach (var eye in Eyes) eye.Lid.Held("Sleeps").Rises(time, shut, 0.25f);
        return this;
    }

    /// <summary>Opens the mouth wide at `time`, and keeps it open.</summary>
    public ChaosFace Laughs(double time)
    {
        Open.Held("Laughs").Swells(time, 0.25f, 1, new Vector3(1.1f, 0.8f, 1) / Shut, Ease.OutBack);
        return this;
    }

    /// <summary>Lets the case fly apart at `time`, so that only the features of the face stay in the air.</summary>
    public ChaosFace Bursts(double time, float seconds)
    {
        const int arcs = 8;
        for (var i = 0; i < arcs; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / arcs);
            var far = 2 + 5 * Any(i, 61);
            // The middle of an arc lies in the direction of its x axis.
            Body.Part("Flies", default).Floats(time, seconds, 1, new(cos * far, sin * far, -8), Ease.OutExpo)
                .Part("Appears", default).Comes(time, default, 0.01f)
                .Part("Arc", default, new(0, 0, 360f / arcs * i)).Ticks(time, seconds, 1, new(0, 0, 160 * Any(i, 60) - 80), Ease.OutCubic)
                .Shrinks(time + seconds - 0.4, new(0.01f), 0.4f)
                .Solid("Arc 32", default, new(2 * CaseRadius, 10, 2 * CaseRadius), paints.Case, Upright);
        }

        Load.Bursts(time, 1.35f, 0.19f);
        return this;
    }

    /// <summary>Gives a clock that has burst a new skin.</summary>
    public ChaosFace Heals(double time)
    {
        Piece.Part("New skin", default).Grows(time, 0.5f).Solid("Sphere 32", new(0, 0, -1), new(12.5f, 12.5f, 5), paints.Skin);
        return this;
    }

    /// <summary>Lets the plate of an hour tilt and fall out of the dial, and leaves a dark socket.</summary>
    public ChaosFace Loses(int hour, double time)
    {
        const float seconds = 1.2f, deep = 60;
        Load.Part("Socket", new(0, 0, -2), new(0, 0, -30 * hour)).Comes(time, default, 0.01f)
            .Board(Sector(Inner + 0.02f, DialRadius - 0.08f, 0, -0.04f), default, 1, 1, 0.1f, paints.Socket);
        var plate = Load.Part("Falls", default).Leaves(time, new(0, -deep, -16), seconds, Ease.InCubic).Part("Appears", default).Comes(time, default, 0.01f);
        var (sin, cos) = MathF.SinCos(30 * hour * Maths.Radians);
        var middle = new Vector3(sin, cos, 0) * Inner;
        AddPlate(plate.Part("Tilts", middle).Ticks(time, seconds, 1, new(0, 0, hour < 6 ? -130 : 130), Ease.InOutSine).Part("Plate", -middle), hour);
        return this;
    }

    private static PlayedNote[] At(IEnumerable<double> times) => [.. times.Select(static time => new PlayedNote(time, 60, 1))];
}

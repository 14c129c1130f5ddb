using System.Numerics;

namespace Segno.Engine;

/// <summary>Many small short-lived things: bursts, a rate over time, a rate over the way travelled. Systems below it play with it.</summary>
public sealed class ParticleSystem : Renderer
{
    [Authored] public bool PlaysOnAwake { get; set; } = true;
    [Authored] public bool IsLooping { get; set; } = true;
    [Authored] public float Duration { get; set; } = 5;
    [Authored] public int MaxParticles { get; set; } = 200;
    [Authored] public float RateOverTime { get; set; } = 10;
    [Authored] public float RateOverDistance { get; set; }
    [Authored] public List<Burst> Bursts { get; set; } = [];

    [Authored] public FloatRange StartLifetime { get; set; } = new(1, 1);
    [Authored] public FloatRange StartSpeed { get; set; } = new(1, 1);
    [Authored] public FloatRange StartSize { get; set; } = new(0.2f, 0.2f);
    [Authored] public FloatRange StartRotation { get; set; }
    [Authored] public Color StartColor { get; set; } = Color.White;
    [Authored] public Color StartColorTo { get; set; } = Color.White;
    [Authored] public Vector3 Velocity { get; set; }
    [Authored] public float Gravity { get; set; }
    [Authored] public float RotationSpeed { get; set; }

    /// <summary>Size and alpha over the life, as shares of those at the start.</summary>
    [Authored] public Curve? SizeOverLife { get; set; }
    [Authored] public Curve? AlphaOverLife { get; set; }

    [Authored] public EmitterShape Shape { get; set; } = EmitterShape.Cone;
    [Authored] public Vector3 ShapeSize { get; set; } = Vector3.One;

    /// <summary>Particles stay in the world when the object moves on.</summary>
    [Authored] public bool InWorld { get; set; } = true;

    /// <summary>A mesh for each particle; without one they are quads that face the camera.</summary>
    [Authored] public Mesh? ParticleMesh { get; set; }

    public bool IsPlaying => throw new NotImplementedException();
    public bool IsEmitting => throw new NotImplementedException();
    public int ParticleCount => throw new NotImplementedException();
    public override Bounds Bounds => throw new NotImplementedException();

    public void Play(bool withChildren = true) => throw new NotImplementedException();

    /// <summary>Ends the emission; what lives lives on, unless cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false) => throw new NotImplementedException();
    public void Clear(bool withChildren = true) => throw new NotImplementedException();
    public void Emit(int count) => throw new NotImplementedException();

    /// <summary>Emits now; what is given replaces the system's own settings.</summary>
    public void Emit(int count, Vector3? position = null, Vector3? velocity = null, float? size = null, float? lifetime = null, Color? color = null) => throw new NotImplementedException();

    /// <summary>A number of particles at one moment of each cycle.</summary>
    public readonly record struct Burst(float Time, int Count);
}

/// <summary>Where particles begin and which way they go.</summary>
public enum EmitterShape { Point, Sphere, Hemisphere, Cone, Box, Circle }

/// <summary>A value picked between two.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public float Pick() => Min + (Max - Min) * Chance.Value;
}

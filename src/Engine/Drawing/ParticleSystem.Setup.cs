using System.Numerics;

namespace Segno.Engine;

// The settings that nearly every particle system needs, in one line each.
public sealed partial class ParticleSystem
{
    /// <summary>Solid particles of this shape instead of flat pictures.</summary>
    public void SetLook(Mesh mesh, Material material)
    {
        ParticleMesh = mesh;
        SharedMaterial = material;
    }

    /// <summary>Where particles appear.</summary>
    public void SetEmitter(EmitterShape shape, Vector3 size)
    {
        Shape = shape;
        ShapeSize = size;
    }

    /// <summary>How many appear each second, and how many there are at most at a time.</summary>
    public void SetFlow(float rate, int max)
    {
        RateOverTime = rate;
        MaxParticles = max;
    }

    /// <summary>How particles begin; each one picks its own from these ranges.</summary>
    public void SetStart(FloatRange lifetime, FloatRange speed, FloatRange size)
    {
        StartLifetime = lifetime;
        StartSpeed = speed;
        StartSize = size;
    }
}

using System.Numerics;

namespace Segno.Engine;

// Methods for the settings that almost every particle system needs.
public sealed partial class ParticleSystem
{
    /// <summary>Draws each particle as a copy of the mesh instead of a flat quad.</summary>
    public void SetLook(Mesh mesh, Material material)
    {
        ParticleMesh = mesh;
        SharedMaterial = material;
    }

    /// <summary>Sets the shape and the size of the area in which particles appear.</summary>
    public void SetEmitter(EmitterShape shape, Vector3 size)
    {
        Shape = shape;
        ShapeSize = size;
    }

    /// <summary>Sets the number of particles emitted each second, and the limit <see cref="MaxParticles"/>.</summary>
    public void SetFlow(float rate, int max)
    {
        RateOverTime = rate;
        MaxParticles = max;
    }

    /// <summary>Sets ranges for new particles. Each particle picks its own values from them.</summary>
    public void SetStart(FloatRange lifetime, FloatRange speed, FloatRange size)
    {
        StartLifetime = lifetime;
        StartSpeed = speed;
        StartSize = size;
    }
}

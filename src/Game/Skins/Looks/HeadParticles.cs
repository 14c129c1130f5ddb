namespace Segno.Game;

/// <summary>Short methods that configure the particles of a head.</summary>
internal static class HeadParticles
{
    private const float PicturePixels = 64;

    /// <summary>Makes the particles solid meshes in one or two colours.</summary>
    public static ParticleSystem Shows(this ParticleSystem things, Mesh shape, string color, string? otherColor = null)
    {
        (things.ParticleMesh, things.SharedMaterial) = (shape, new(Shaders.Diffuse));
        return things.Colored(color, otherColor);
    }

    public static ParticleSystem Shows(this ParticleSystem things, string shape, string color, string? otherColor = null) =>
        things.Shows(Mesh.Shape(shape), color, otherColor);

    /// <summary>Makes the particles flat images. With `isLight` they are drawn as light, which shows best in the dark.</summary>
    public static ParticleSystem Pictures(this ParticleSystem things, string picture, string color, string? otherColor = null, bool isLight = false)
    {
        things.SharedMaterial = new(isLight ? Shaders.ParticleAdditive : Shaders.Particle) { Texture = UiKit.Picture(picture)?.TextureFor(PicturePixels) };
        return things.Colored(color, otherColor);
    }

    /// <summary>Sets the angles at which the particles appear, in degrees.</summary>
    public static ParticleSystem Standing(this ParticleSystem things, Vector3 angles = default)
    {
        things.StartAngles = angles;
        return things;
    }

    /// <summary>Sets the position of the emitter relative to the head, and its size.</summary>
    public static ParticleSystem From(this ParticleSystem things, Vector3 place, Vector3 size = default)
    {
        things.Transform.LocalPosition = place;
        (things.Shape, things.ShapeSize) = (EmitterShape.Box, size);
        return things;
    }

    /// <summary>Makes the particles grow quickly at first and shrink at the end.</summary>
    public static ParticleSystem Growing(this ParticleSystem things)
    {
        things.SizeOverLife = new([new(0, 0, 0, 9), new(0.16f, 1.15f, 0, 0), new(0.26f, 1, 0, 0), new(0.8f, 1, 0, 0), new(1, 0, -6, 0)]);
        return things;
    }

    private static ParticleSystem Colored(this ParticleSystem things, string color, string? otherColor)
    {
        things.StartColor = HeadPaint.Read(color);
        if (otherColor is not null) (things.StartColorTo, things.HasTwoColors) = (HeadPaint.Read(otherColor), true);
        return things;
    }
}

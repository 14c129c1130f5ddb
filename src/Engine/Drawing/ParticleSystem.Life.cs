/*
 * Simulates the particles of one system and turns them into meshes or quads for a pass. `Painter`
 * first calls `Count`, then `Advance`, which ages and moves the living particles, emits new ones
 * and measures the bounds; `Draw` later only reads the result. The private `Begin` and `End`
 * switch emission on and off, and `Begin` also registers the system for advancing. Particles live
 * in world space with `InWorld` and otherwise in the object's space, which decides whether the
 * object's transform is applied once at the spawn or anew in each drawing.
 */
using System.Numerics;

namespace Segno.Engine;

// The emission and movement of particles. Both follow the scaled frame time and continue while no camera sees them.
public sealed partial class ParticleSystem
{
    private const float ConeAngle = 25 * Maths.Radians;
    /// <summary>
    /// Without this minimum, a looping system with a duration of 0 would take steps of 0 seconds in
    /// `EmitDue`, and the loop there would not end.
    /// </summary>
    private const float MinDuration = 0.01f;

    // The limit for the particles of all systems together. More particles would make frames too slow.
    private const int MaxLiving = 100_000;

    // The rotation axis of solid particles without `StartAngles`. The axis is slanted, so that rotating particles show more of their sides.
    private static readonly Vector3 MeshAxis = Vector3.Normalize(new(0.5f, 1, 0.3f));

    /// <summary>
    /// Raised by each spawn, but not lowered when a particle dies. Places that become free under
    /// `MaxLiving` are therefore usable after the next `Count`.
    /// </summary>
    private static int living;

    /// <summary>
    /// Only the first `count` entries are alive. Their order changes when particles die, so an
    /// index does not identify a particle across frames.
    /// </summary>
    private Particle[] particles = [];
    private int count;
    private float cycleTime;
    /// <summary>
    /// These two carry the fractions of particles over to later frames. At 50 particles per second
    /// and frames of 0.016 s, the first frame makes 0.8 due and emits none; the second reaches 1.6,
    /// emits one and keeps 0.6.
    /// </summary>
    private float particlesDueByTime;
    private float particlesDueByDistance;
    private float lastStep;
    private Vector3 lastPlace;
    private Vector3 lowest, highest;

    // The transform of particles that move with the object. It contains the object's own scale, but not the scale of the parents.
    private Matrix4x4 Space =>
        Matrix4x4.CreateScale(Transform.LocalScale) * Matrix4x4.CreateFromQuaternion(Transform.Rotation) * Matrix4x4.CreateTranslation(Transform.Position);

    /// <summary>
    /// Sizes and speeds have a single factor, so the Y scale stands for all axes. The absolute
    /// value keeps sizes positive if the object is mirrored.
    /// </summary>
    private float Scale => MathF.Abs(Transform.LocalScale.Y);

    /// <summary>Counts the living particles of all systems. Called in each frame before the systems advance.</summary>
    internal static void Count(List<Renderer> advancing)
    {
        living = 0;
        foreach (var renderer in advancing) living += (renderer as ParticleSystem)?.count ?? 0;
    }

    internal override bool Advance()
    {
        // An object that is gone or inactive loses its particles at once. This also ends a pause,
        // which would otherwise keep the system in the list of advancing renderers.
        if (IsGone || !SceneObject.IsActiveInTree) End(clear: true);
        // Reset before the early returns, so that `WayOf` does not report the particles' last own
        // movement again while they stand still.
        lastStep = 0;
        if (isPaused || !IsPlaying) return isPaused;
        var seconds = lastStep = Clock.FrameTime;
        // Time can stand still without a pause. The system stays registered, and the bounds remain
        // valid because nothing has moved.
        if (seconds == 0) return true;
        // Ageing comes before emission, because `EmitDue` already gives new particles their age
        // within this frame. It also frees places under `MaxParticles` for them.
        Age(seconds);
        if (IsEmitting) EmitDue(seconds);
        Measure();
        return true;
    }

    internal override void Draw(PassBuilder pass)
    {
        if (count == 0) return;
        var material = SharedMaterial;
        // `Spawn` has already applied position, rotation and scale to particles in the world;
        // applying them here again would double them.
        var space = InWorld ? Matrix4x4.Identity : Space;
        var scale = InWorld ? 1 : Scale;
        if (ParticleMesh is { } mesh)
        {
            for (var i = 0; i < count; i++)
            {
                var (place, size, color) = Look(particles[i], space, scale);
                var rotation = particles[i].Rotation * Maths.Radians;
                // With `Turn`, the mesh spins around its own Y axis before it is tilted, so the
                // spin axis tilts with it.
                var turn = particles[i].Turn is { } lying
                    ? Matrix4x4.CreateRotationY(rotation) * Matrix4x4.CreateFromQuaternion(lying)
                    : Matrix4x4.CreateFromAxisAngle(MeshAxis, rotation);
                var world = Matrix4x4.CreateScale(size) * turn * Matrix4x4.CreateTranslation(place);
                pass.AddMesh(this, mesh, 0, material, world, color);
                pass.SetPreviousTransform(world with { Translation = place - WayOf(particles[i], space) });
            }

            return;
        }

        var quads = pass.AddQuads(this, material.Texture, material, count, Bounds.Center);
        for (var i = 0; i < count; i++)
        {
            var (place, size, color) = Look(particles[i], space, scale);
            var (sin, cos) = MathF.SinCos(particles[i].Rotation * Maths.Radians);
            var (right, up) = particles[i].Turn is { } lying
                ? (Vector3.Transform(Vector3.UnitX, lying), Vector3.Transform(Vector3.UnitY, lying))
                : (pass.Right, pass.Up);
            (right, up) = (right * (size / 2), up * (size / 2));
            // The rotation mixes the two half edges: at 90 degrees, right becomes up, and up
            // becomes the negative right. Each particle owns four vertices, so particle 3 fills
            // vertices 12 to 15.
            DrawVertex.FillQuad(quads.Slice(i * 4, 4), place, right * cos + up * sin, up * cos - right * sin, new(0, 0, 1, 1), pass.Tint(material, color));
            pass.SetQuadMotion(WayOf(particles[i], space), i * 4, 4);
        }
    }

    internal override void Prewarm(PassBuilder pass)
    {
        if (ParticleMesh is { } mesh) pass.AddMesh(this, mesh, 0, SharedMaterial, Transform.LocalToWorld, StartColor);
        else base.Prewarm(pass);
    }

    private (Vector3 Place, float Size, Color Color) Look(in Particle particle, in Matrix4x4 space, float scale)
    {
        var life = particle.Age / particle.Lifetime;
        var size = particle.Size * scale * (SizeOverLife?.At(life) ?? 1);
        var color = EndColor is { } end ? Color.Lerp(particle.Color, end, life) : particle.Color;
        if (AlphaOverLife is { } alpha) color = color.WithAlpha(color.A * alpha.At(life));
        var place = Vector3.Transform(particle.Position, space);
        if (Flutter == 0) return (place, size, color);

        // Particles usually differ in their lifetime, so it serves as a random phase of their swaying.
        var time = particle.Age * 2.4f + particle.Lifetime * 1000;
        // The swaying is added after the transform and is not stored in `Position`, so it neither
        // accumulates nor scales with the object. It reaches at most `Flutter` along X and Z and
        // 0.4 times that along Y.
        return (place + new Vector3(MathF.Sin(time), MathF.Sin(time * 1.7f) * 0.4f, MathF.Cos(time * 0.8f)) * Flutter, size, color);
    }

    // Returns about how far a particle has moved since the last frame, or 0 without frame interpolation. If particles move with their object, this
    // includes the object's movement.
    private Vector3 WayOf(in Particle particle, in Matrix4x4 space)
    {
        if (!InBetween.IsOn) return default;
        var own = (particle.Velocity + Velocity) * lastStep;
        // `TransformNormal` leaves out the translation, since a movement has only direction and
        // length. The object's own movement is added separately.
        return InWorld ? own : Vector3.TransformNormal(own, space) + Transform.Way;
    }

    private void Begin()
    {
        isPaused = false;
        // For a system that is still emitting, only the pause ends; its cycle and its fractions
        // continue.
        if (IsEmitting || !SceneObject.IsActiveInTree) return;
        IsEmitting = true;
        cycleTime = particlesDueByTime = particlesDueByDistance = 0;
        // Otherwise, the distance that the object covered while it was not emitting would count
        // for `RateOverDistance`.
        lastPlace = Transform.Position;
        Painter.AdvanceFromNow(this);
    }

    private void End(bool clear)
    {
        IsEmitting = isPaused = false;
        // Without `clear`, the living particles stay and can live out their time.
        if (clear) count = 0;
    }

    private void Age(float seconds)
    {
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
            {
                // The last living particle fills the gap. Stepping `i` back makes the loop visit
                // this index again, or the moved particle would miss a frame of ageing and
                // movement.
                particles[i--] = particles[--count];
                continue;
            }

            // Gravity accumulates in the particle's velocity, whereas the system's `Velocity` is
            // only added to each step, so changing it affects living particles immediately.
            particle.Velocity.Y -= Gravity * seconds;
            particle.Position += (particle.Velocity + Velocity) * seconds;
            particle.Rotation += RotationSpeed * seconds;
        }
    }

    // Emits the particles that are due. A long frame can contain the end of one cycle and bursts of the next, so each cycle is handled separately.
    private void EmitDue(float seconds)
    {
        var duration = Math.Max(Duration, MinDuration);
        var due = 0;
        for (var left = seconds; left > 0 && IsEmitting;)
        {
            // A step ends at the end of the cycle at the latest. With a duration of 1 s, a cycle
            // time of 0.9 s and a frame of 0.3 s, the steps are 0.1 s and, if the system loops,
            // 0.2 s.
            var step = Math.Min(left, duration - cycleTime);
            foreach (var burst in Bursts)
                if (burst.Time >= cycleTime && burst.Time < cycleTime + step) due = (int)Math.Min((long)due + burst.Count, MaxParticles);
            particlesDueByTime += RateOverTime * step;
            left -= step;
            cycleTime += step;
            if (cycleTime < duration) break;
            cycleTime = 0;
            IsEmitting = IsLooping;
        }

        var place = Transform.Position;
        particlesDueByDistance += RateOverDistance * Vector3.Distance(place, lastPlace);
        var (byTime, byWay) = ((int)particlesDueByTime, (int)particlesDueByDistance);
        (particlesDueByTime, particlesDueByDistance) = (particlesDueByTime - byTime, particlesDueByDistance - byWay);
        for (var i = 0; i < due; i++) Spawn(place, 0);

        // With `InWorld`, particles emitted by time or distance are spread along the object's path since the last frame. Bursts appear at its end.
        var strewn = byTime + byWay;
        for (var i = 0; i < strewn; i++)
        {
            // With four particles in a frame of 0.02 s, the shares are 0.25, 0.5, 0.75 and 1, and
            // the ages 0.015, 0.01, 0.005 and 0 s. The last one appears at the object's current
            // place.
            var share = (i + 1f) / strewn;
            if (!Spawn(Vector3.Lerp(lastPlace, place, share), (1 - share) * seconds)) break;
        }

        lastPlace = place;
    }

    /// <summary>
    /// Returns false if a limit is reached. `place` matters only with `InWorld`; `age` moves the
    /// particle ahead by the time since its emission.
    /// </summary>
    private bool Spawn(Vector3 place, float age)
    {
        if (count >= MaxParticles || living >= MaxLiving) return false;
        living++;
        // The array doubles from 16 up to the limit: with `MaxParticles` at 20, it grows to 16 and
        // then to 20.
        if (count == particles.Length) Array.Resize(ref particles, Math.Min(Math.Max(count * 2, 16), MaxParticles));
        var (start, way) = Begin(Shape, ShapeSize);
        var velocity = way * StartSpeed.Pick();
        var size = StartSize.Pick();
        if (InWorld)
        {
            start = place + Vector3.Transform(start * Transform.LocalScale, Transform.Rotation);
            velocity = Vector3.Transform(velocity, Transform.Rotation) * Scale;
            size *= Scale;
        }

        particles[count++] = new()
        {
            Position = start + velocity * age,
            Velocity = velocity,
            Age = age,
            Lifetime = Math.Max(StartLifetime.Pick(), 0.001f),
            Size = size,
            Rotation = StartRotation.Pick(),
            Turn = StartAngles is { } angles ? Maths.FromEuler(angles) : null,
            Color = StartColor == StartColorTo ? StartColor : Color.Lerp(StartColor, StartColorTo, HasTwoColors ? Chance.Range(0, 2) : Chance.Value),
        };
        return true;
    }

    /// <summary>
    /// Returns a random start and a direction of length 1, both before the object's transform.
    /// `size` is the full extent, hence the halves.
    /// </summary>
    private static (Vector3 Start, Vector3 Way) Begin(EmitterShape shape, Vector3 size)
    {
        switch (shape)
        {
            case EmitterShape.Box:
                return (new Vector3(Chance.Value - 0.5f, Chance.Value - 0.5f, Chance.Value - 0.5f) * size, Vector3.UnitY);
            case EmitterShape.Cone:
                var disc = InDisc();
                // The tilt grows from the centre to the rim: halfway out, a particle leaves at
                // 12.5 degrees from the Y axis.
                var (sin, cos) = MathF.SinCos(ConeAngle * disc.Length());
                return (disc * size / 2, disc == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(disc) * sin + Vector3.UnitY * cos);
            case EmitterShape.Circle:
                var flat = InDisc();
                return (flat * size / 2, Outwards(flat));
            default:
                var ball = Chance.InsideUnitSphere;
                if (shape == EmitterShape.Hemisphere) ball.Y = MathF.Abs(ball.Y);
                // A point has no extent, but the random ball still supplies its directions.
                return (shape == EmitterShape.Point ? Vector3.Zero : ball * size / 2, Outwards(ball));
        }

        static Vector3 InDisc()
        {
            var (sin, cos) = MathF.SinCos(Chance.Value * MathF.Tau);
            // The root spreads the points evenly over the area. A quarter of them falls within
            // half the radius, which is a quarter of the disc; without the root, they would crowd
            // at the centre.
            return new Vector3(cos, 0, sin) * MathF.Sqrt(Chance.Value);
        }

        // Normalizing a zero vector would give NaN, so a start exactly in the centre goes up.
        static Vector3 Outwards(Vector3 from) => from == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(from);
    }

    private void Measure()
    {
        (lowest, highest) = (new(float.MaxValue), new(float.MinValue));
        for (var i = 0; i < count; i++) Include(particles[i]);
    }

    private void Include(in Particle particle)
    {
        // A quad's corners lie about 0.71 times its size from its centre, so the full size leaves
        // room for any rotation.
        var reach = new Vector3(particle.Size + Flutter);
        (lowest, highest) = count == 1
            ? (particle.Position - reach, particle.Position + reach)
            : (Vector3.Min(lowest, particle.Position - reach), Vector3.Max(highest, particle.Position + reach));
    }

    private struct Particle
    {
        public Vector3 Position;
        public Vector3 Velocity;
        public float Age;
        public float Lifetime;
        public float Size;
        public float Rotation;
        /// <summary>
        /// If null, quads use the pass's `Right` and `Up`, and meshes spin around `MeshAxis`.
        /// </summary>
        public Quaternion? Turn;
        public Color Color;
    }
}

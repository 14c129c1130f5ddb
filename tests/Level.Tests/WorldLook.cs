namespace Segno.Level.Tests;

/// <summary>A snapshot of all visible objects in the world, to compare two runs.</summary>
internal sealed class WorldLook
{
    // The distance from the centre of the view up to which objects count as visible. 1 is the edge of the view.
    private const float Margin = 1.1f;

    private const float FaintestAlpha = 0.02f;
    private const float MinSize = 0.01f;
    private const float MaxReach = 3;

    // Caches the results of `IsLeftOut` and `IsFree` for each type, because each snapshot checks thousands of components.
    private static readonly Dictionary<Type, (bool IsLeftOut, bool IsFree)> Kinds = [];

    // The number of components in the last snapshot. Dictionaries start with this capacity, because filling them is then faster.
    private static int lastCount;

    private readonly Dictionary<Component, Sight> things = new(lastCount);
    private readonly List<(string Name, Vector4 Value)> surroundings;
    private readonly Dictionary<Component, Component> sameAs;
    private readonly HashSet<Material> choices = [];
    private readonly Matrix4x4 view;

    /// <summary>Takes a snapshot. Colours that the player chooses during a run are ignored if `hasChosen` is false.</summary>
    public WorldLook(bool hasChosen, Dictionary<Component, Component> sameAs)
    {
        this.sameAs = sameAs;
        if (!hasChosen)
            choices = [.. World.FindAll<MaterialColorAnim>().SelectMany(static choice => choice.materialAnimParams).Select(static paint => paint.mat)];
        var eye = Camera.Main!;
        Matrix4x4.Invert(Matrix4x4.CreateFromQuaternion(eye.Transform.Rotation) * Matrix4x4.CreateTranslation(eye.Transform.Position), out var toEye);
        view = toEye * eye.Projection;
        surroundings =
        [
            ("fog", new(SceneLook.FogStart, SceneLook.FogEnd, 0, 0)),
            ("fog's colour", SceneLook.FogColor.ToVector()),
            ("ambient light", (SceneLook.AmbientColor * SceneLook.AmbientIntensity).ToVector()),
            ("gravity", new(Physics.Gravity, 0)),
            ("background", eye.Background.ToVector()),
            ("lens", new(eye.FieldOfView, eye.OrthographicSize, eye.Near, eye.Far)),
            // With this factor, the comparison ignores a rotation of a few degrees.
            ("turn of the view", new(eye.Transform.Forward * 0.3f, 0)),
            ("kind of view", new(eye.IsOrthographic ? 1 : 0, (int)eye.Clear, 0, 0)),
            ("shadow distance", new(Quality.ShadowDistance)),
            ("pace", new(Clock.TimeScale)),
        ];
        foreach (var scene in World.Scenes)
            foreach (var root in scene.Roots)
                Add(root, isFree: false);
        lastCount = things.Count;
    }

    /// <summary>
    /// Returns the differences between this snapshot and the first run. `one` and `next` are successive frames of the first run, before and after
    /// this moment.
    /// </summary>
    public IEnumerable<(object Thing, string How)> DifferencesFrom(WorldLook one, WorldLook next)
    {
        foreach (var ((name, value), (was, willBe)) in surroundings.Zip(one.surroundings.Zip(next.surroundings, static (a, b) => (a.Value, b.Value))))
            if (!IsLike(value, was, willBe)) yield return (name, $"{value} instead of {was}");

        foreach (var (thing, sight) in things)
        {
            var (wasThere, isThere) = (one.things.TryGetValue(thing, out var was), next.things.TryGetValue(thing, out var willBe));
            if (!wasThere && !isThere && sight.IsSeen) yield return (thing, "is there");
            else if (wasThere && isThere && (sight.IsSeen || was.IsSeen) && sight.Compare(was, willBe) is { } difference) yield return (thing, difference);
        }

        foreach (var (thing, was) in one.things)
            if (was.IsSeen && next.things.ContainsKey(thing) && !things.ContainsKey(thing)) yield return (thing, "is missing");
    }

    private static bool IsLike(Vector4 value, Vector4 one, Vector4 next) => (value - one).Length() <= 0.03f + 0.01f * one.Length() + 1.5f * (next - one).Length();

    // Whether the comparison ignores this component, because it belongs to the player or is chosen at random.
    private static bool IsLeftOut(Component component) =>
        component is Star or Diamont or HintTapField or HintLine or FirstTurnRing or PercentBestShow or TapToStart
            or Hero or LinePool or LineContainer or DustEffects or RunEffects or TrailRenderer or EnableRandomObjectScript or GroudLeaves or PoliceLights;

    // Whether the component moves at random or independently of the song. Its position is not compared then.
    private static bool IsFree(Component component) => component is Floating or Spinner or CirclingFish or RotateByDistance or ChaosCubesAnim or RotatingCubes
        or LightSpirit or FlyingLeaf or RandomRotation or TentaclesAnim or CloudPuffEffect or AnimTimeTrigg or RoboController or RigidAnimation
        or RotationController or RotateFlareHolder or RotatingCogs;

    private void Add(SceneObject place, bool isFree)
    {
        if (!place.IsActive || place.Transform is RectTransform) return;
        foreach (var component in place.Components)
        {
            var kind = component.GetType();
            if (!Kinds.TryGetValue(kind, out var known)) Kinds[kind] = known = (IsLeftOut(component), IsFree(component));
            if (known.IsLeftOut) return;
            isFree |= known.IsFree;
        }

        foreach (var component in place.Components)
        {
            if (!component.IsEnabled || LookOf(component) is not var (color, shape) || component is MeshRenderer or SpriteRenderer && color.A < FaintestAlpha) continue;
            var isChosen = component is MeshRenderer { SharedMaterial: var paint } && choices.Contains(paint);
            things.Add(sameAs.GetValueOrDefault(component, component),
                new(place.Transform.LocalToWorld, isChosen ? null : color, shape, isFree, IsSeen(component)));
        }

        foreach (var child in place.Children) Add(child, isFree);
    }

    private static (Color Color, int Shape)? LookOf(Component component) => component switch
    {
        ParticleSystem particles => particles.IsEmitting ? (particles.StartColor, 0) : null,
        MeshRenderer thing => (thing.OwnColor ?? thing.SharedMaterial.Color,
            HashCode.Combine(thing.Mesh.Vertices.Count, thing.SharedMaterial.Shader, thing.SharedMaterial.Texture)),
        SpriteRenderer picture => (picture.Color, HashCode.Combine(picture.Sprite)),
        TextMesh text => (text.Color, text.Text.GetHashCode()),
        Renderer other => (other.SharedMaterial.Color, 0),
        Light light => (light.Color * light.Intensity, 0),
        LensFlare flare => (flare.Color.WithAlpha(flare.Brightness), 0),
        Camera camera => (camera.Background, 0),
        _ => null,
    };

    // Whether the camera sees a part of the object. Only meshes have a known size.
    private bool IsSeen(Component thing)
    {
        var bounds = thing is MeshRenderer mesh ? mesh.Bounds : new(thing.Transform.Position, new(1));
        var reach = bounds.Size.Length() / 2;
        if (reach < MinSize) return false;
        // Large objects only count if their centre is close to the view.
        reach = Math.Min(reach, MaxReach);
        var seen = Vector4.Transform(new Vector4(bounds.Center, 1), view);
        return seen.W > 0 && seen.W < SceneLook.FogEnd && Math.Abs(seen.X) < seen.W * Margin + reach && Math.Abs(seen.Y) < seen.W * Margin + reach;
    }

    private readonly record struct Sight(Matrix4x4 Place, Color? Color, int Shape, bool IsFree, bool IsSeen)
    {
        public string? Compare(in Sight one, in Sight next)
        {
            if (!IsFree && !IsLike(Place.Translation, one.Place.Translation, next.Place.Translation, about: 0.7f))
                return $"stands at {Place.Translation} instead of {one.Place.Translation}";
            if (!IsFree && !(IsLike(Right, one.Right, next.Right, 0.15f * one.Right.Length()) && IsLike(Up, one.Up, next.Up, 0.15f * one.Up.Length())))
                return $"is turned or sized to {Right} {Up} instead of {one.Right} {one.Up}";
            if (Color is { } color && !WorldLook.IsLike(color.ToVector(), one.Color!.Value.ToVector(), next.Color!.Value.ToVector()))
                return $"is {Color} instead of {one.Color}";
            return Shape == one.Shape || Shape == next.Shape ? null : "looks different";
        }

        private Vector3 Right => new(Place.M11, Place.M12, Place.M13);

        private Vector3 Up => new(Place.M21, Place.M22, Place.M23);

        // The tolerance grows with the movement between the two frames, because a tap can come up to a frame later.
        private static bool IsLike(Vector3 value, Vector3 one, Vector3 next, float about) => (value - one).Length() <= about + 1.5f * (next - one).Length();
    }
}

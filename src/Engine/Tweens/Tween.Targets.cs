/*
 * Creates tweens for the properties of transforms, UI, materials, lights, cameras and sounds. A
 * factory here usually packs its property into a `Vector4` with a pair of static lambdas and
 * passes them to `VectorTween`; ints, rotations, typed text and shakes have tween classes of their
 * own. The base constructor adds the new tween to `TweenPass`, so it is already playing when the
 * factory returns, and settings such as `SetDelay` should be chained at once. A length of zero or
 * less becomes 0.
 */
using System.Numerics;

namespace Segno.Engine;

// Methods that create tweens. `owner` is the component that starts the tween, or null. `to` is the end value.
public abstract partial class Tween
{
    /// <summary>
    /// The two delegates travel as a tuple in the `source` argument, so the lambdas can be static
    /// and capture nothing. `new Vector4(x)` fills all four components, but only X is read back.
    /// Without a `target`, the tween counts as being on its owner, which is then the object to pass
    /// to `KillAll`.
    /// </summary>
    public static Tween Value(Component? owner, Func<float> get, Action<float> set, float to, float seconds, object? target = null) =>
        new VectorTween<(Func<float> get, Action<float> set)>(owner, target ?? owner, (get, set),
            static f => new Vector4(f.get()), static (f, v) => f.set(v.X), new(to), seconds);
    /// <summary>
    /// Ints do not go through `Vector4`, whose float components hold whole numbers exactly only up
    /// to 16,777,216.
    /// </summary>
    public static Tween Value(Component? owner, Func<int> get, Action<int> set, int to, float seconds, object? target = null) =>
        new IntTween(owner, target ?? owner, get, set, to, seconds);
    /// <summary>
    /// Start and end are both padded with zeros, so the spare components stay 0 and are dropped on
    /// writing.
    /// </summary>
    public static Tween Value(Component? owner, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds, object? target = null) =>
        new VectorTween<(Func<Vector2> get, Action<Vector2> set)>(owner, target ?? owner, (get, set),
            static f => new Vector4(f.get(), 0, 0), static (f, v) => f.set(v.AsVector2()), new(to, 0, 0), seconds);
    public static Tween Value(Component? owner, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds, object? target = null) =>
        new VectorTween<(Func<Vector3> get, Action<Vector3> set)>(owner, target ?? owner, (get, set),
            static f => new Vector4(f.get(), 0), static (f, v) => f.set(v.AsVector3()), new(to, 0), seconds);
    public static Tween Value(Component? owner, Func<Color> get, Action<Color> set, Color to, float seconds, object? target = null) =>
        new VectorTween<(Func<Color> get, Action<Color> set)>(owner, target ?? owner, (get, set),
            static f => f.get().ToVector(), static (f, v) => f.set(Color.From(v)), to.ToVector(), seconds);

    /// <summary>
    /// Axes outside `axes` are read again from the target at each write, so other code can move
    /// them meanwhile. With `Axes.X`, a start of (1, 2, 3) and an end of (5, 0, 0), a share of 0.5
    /// gives (3, 1, 1.5), and restoring Y and Z makes it (3, 2, 3).
    /// </summary>
    public static Tween Position(Component? owner, Transform target, Vector3 to, float seconds, Axes axes = Axes.All) =>
        Of(owner, target, static t => new(t.Position, 0), static (t, v) => t.Position = v.AsVector3(), new(to, 0), seconds, axes);
    /// <summary>
    /// `ShakePosition` writes the same property. Tweens write in the order of their creation, so if
    /// both run on one target, the later one has the last word in each frame.
    /// </summary>
    public static Tween LocalPosition(Component? owner, Transform target, Vector3 to, float seconds, Axes axes = Axes.All) =>
        Of(owner, target, static t => new(t.LocalPosition, 0), static (t, v) => t.LocalPosition = v.AsVector3(), new(to, 0), seconds, axes);
    public static Tween Rotation(Component? owner, Transform target, Vector3 eulerAngles, float seconds, RotateMode mode = RotateMode.Fast) =>
        new EulerTween(owner, target, eulerAngles, seconds, mode, isLocal: false);
    public static Tween LocalRotation(Component? owner, Transform target, Vector3 eulerAngles, float seconds, RotateMode mode = RotateMode.Fast) =>
        new EulerTween(owner, target, eulerAngles, seconds, mode, isLocal: true);
    /// <summary>
    /// The type of the end value selects this overload. It has no `RotateMode`, because a
    /// quaternion names an orientation and not a number of turns: 370 degrees about an axis is the
    /// same end as 10.
    /// </summary>
    public static Tween Rotation(Component? owner, Transform target, Quaternion to, float seconds) =>
        new RotationTween(owner, target, to, seconds, isLocal: false);
    public static Tween LocalRotation(Component? owner, Transform target, Quaternion to, float seconds) =>
        new RotationTween(owner, target, to, seconds, isLocal: true);
    /// <summary>
    /// Reads and writes `LocalScale`, so `to` is relative to the parent.
    /// </summary>
    public static Tween Scale(Component? owner, Transform target, Vector3 to, float seconds, Axes axes = Axes.All) =>
        Of(owner, target, static t => new(t.LocalScale, 0), static (t, v) => t.LocalScale = v.AsVector3(), new(to, 0), seconds, axes);
    /// <summary>
    /// The number is used for all three axes, so an uneven scale ends even: (1, 2, 1) to 2 passes
    /// through (1.5, 2, 1.5).
    /// </summary>
    public static Tween Scale(Component? owner, Transform target, float to, float seconds) => Scale(owner, target, new Vector3(to), seconds);

    /// <summary>
    /// Only X and Y of `axes` matter here, since Z is 0 and is cut off by `AsVector2`.
    /// </summary>
    public static Tween AnchoredPosition(Component? owner, RectTransform target, Vector2 to, float seconds, Axes axes = Axes.All) =>
        Of(owner, target, static t => new(t.AnchoredPosition, 0, 0), static (t, v) => t.AnchoredPosition = v.AsVector2(), new(to, 0, 0), seconds, axes);
    public static Tween Size(Component? owner, RectTransform target, Vector2 to, float seconds, Axes axes = Axes.All) =>
        Of(owner, target, static t => new(t.Size, 0, 0), static (t, v) => t.Size = v.AsVector2(), new(to, 0, 0), seconds, axes);
    public static Tween Alpha(Component? owner, CanvasGroup target, float to, float seconds) =>
        Of(owner, target, static t => new(t.Alpha), static (t, v) => t.Alpha = v.X, new(to), seconds);
    /// <summary>
    /// Takes the present colour at each write and replaces only its alpha, so colour changes made
    /// by other code survive. A `Tint` on the same graphic writes the whole colour; it overwrites
    /// this alpha if it was created later.
    /// </summary>
    public static Tween Alpha(Component? owner, Graphic target, float to, float seconds) =>
        Of(owner, target, static t => new(t.Color.A), static (t, v) => t.Color = t.Color.WithAlpha(v.X), new(to), seconds);
    public static Tween Tint(Component? owner, Graphic target, Color to, float seconds) =>
        Of(owner, target, static t => t.Color.ToVector(), static (t, v) => t.Color = Color.From(v), to.ToVector(), seconds);
    public static Tween Fill(Component? owner, Image target, float to, float seconds) =>
        Of(owner, target, static t => new(t.FillAmount), static (t, v) => t.FillAmount = v.X, new(to), seconds);
    /// <summary>
    /// The present content is not read: the first write replaces it. With 10 characters, a share of
    /// 0.5 shows the first 5.
    /// </summary>
    public static Tween Typed(Component? owner, Text target, string text, float seconds) =>
        new TypingTween(owner, target, text, seconds);

    public static Tween Alpha(Component? owner, SpriteRenderer target, float to, float seconds) =>
        Of(owner, target, static t => new(t.Color.A), static (t, v) => t.Color = t.Color.WithAlpha(v.X), new(to), seconds);
    public static Tween Tint(Component? owner, SpriteRenderer target, Color to, float seconds) =>
        Of(owner, target, static t => t.Color.ToVector(), static (t, v) => t.Color = Color.From(v), to.ToVector(), seconds);
    public static Tween Tint(Component? owner, TextMesh target, Color to, float seconds) =>
        Of(owner, target, static t => t.Color.ToVector(), static (t, v) => t.Color = Color.From(v), to.ToVector(), seconds);
    /// <summary>
    /// The source is a tuple of material and property name, while the target stays the material
    /// alone. `KillAll` with the material therefore ends its tweens of all properties together.
    /// </summary>
    public static Tween Tint(Component? owner, Material target, Color to, float seconds, string property = "_Color") =>
        new VectorTween<(Material material, string property)>(owner, target, (target, property), static t => t.material.GetColor(t.property).ToVector(),
            static (t, v) => t.material.SetColor(t.property, Color.From(v)), to.ToVector(), seconds);
    public static Tween Number(Component? owner, Material target, string property, float to, float seconds) =>
        new VectorTween<(Material material, string property)>(owner, target, (target, property),
            static t => new(t.material.GetFloat(t.property)), static (t, v) => t.material.SetFloat(t.property, v.X), new(to), seconds);
    public static Tween Tint(Component? owner, Light target, Color to, float seconds) =>
        Of(owner, target, static t => t.Color.ToVector(), static (t, v) => t.Color = Color.From(v), to.ToVector(), seconds);
    public static Tween Intensity(Component? owner, Light target, float to, float seconds) =>
        Of(owner, target, static t => new(t.Intensity), static (t, v) => t.Intensity = v.X, new(to), seconds);
    public static Tween Background(Component? owner, Camera target, Color to, float seconds) =>
        Of(owner, target, static t => t.Background.ToVector(), static (t, v) => t.Background = Color.From(v), to.ToVector(), seconds);
    public static Tween OrthographicSize(Component? owner, Camera target, float to, float seconds) =>
        Of(owner, target, static t => new(t.OrthographicSize), static (t, v) => t.OrthographicSize = v.X, new(to), seconds);
    public static Tween FieldOfView(Component? owner, Camera target, float to, float seconds) =>
        Of(owner, target, static t => new(t.FieldOfView), static (t, v) => t.FieldOfView = v.X, new(to), seconds);
    public static Tween Volume(Component? owner, SoundSource target, float to, float seconds) =>
        Of(owner, target, static t => new(t.Volume), static (t, v) => t.Volume = v.X, new(to), seconds);

    /// <summary>
    /// Shakes the position with about <paramref name="vibrato"/> swings a second. Each swing goes opposite to the one before, with a random deviation of up
    /// to <paramref name="randomness"/> degrees.
    /// </summary>
    public static Tween ShakePosition(Component? owner, Transform target, float seconds,
        Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        new ShakeTween(owner, target, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, seconds, strength, vibrato, randomness, fadeOut);
    /// <summary>
    /// Differs from `ShakePosition` only in the property, so `strength` is measured in Euler angles
    /// here and not in distance.
    /// </summary>
    public static Tween ShakeRotation(Component? owner, Transform target, float seconds,
        Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        new ShakeTween(owner, target, static t => t.LocalEulerAngles, static (t, v) => t.LocalEulerAngles = v, seconds, strength, vibrato, randomness, fadeOut);
    /// <summary>
    /// Here `strength` is an amount of scale. Values that suit angles would be huge against a scale
    /// near 1.
    /// </summary>
    public static Tween ShakeScale(Component? owner, Transform target, float seconds,
        Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        new ShakeTween(owner, target, static t => t.LocalScale, static (t, v) => t.LocalScale = v, seconds, strength, vibrato, randomness, fadeOut);

    /// <summary>
    /// Returns `Sequence` and not `Tween`, so that callers can reach its own members. The `Set` and
    /// `On` methods of `Tween` return `Tween`, so chaining them first loses that type.
    /// </summary>
    public static Sequence Sequence(Component? owner) => new(owner);

    /// <summary>
    /// Passes the target twice: as the object that the tween belongs to, and as the source for the
    /// delegates. `T` must be a class, because a struct would be copied and the setter would change
    /// only the copy.
    /// </summary>
    private static VectorTween<T> Of<T>(Component? owner, T target, Func<T, Vector4> get,
        Action<T, Vector4> set, Vector4 to, float seconds, Axes axes = Axes.All) where T : class =>
        new(owner, target, target, get, set, to, seconds, axes);
}

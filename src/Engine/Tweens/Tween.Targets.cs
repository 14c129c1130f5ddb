using System.Numerics;

namespace Segno.Engine;

// What can be tweened: the owner first (null for plain objects), then the target, the end value and the seconds.
public partial class Tween
{
    public static Tween Value(Component? owner, Func<float> get, Action<float> set, float to, float seconds, object? target = null) => throw new NotImplementedException();
    public static Tween Value(Component? owner, Func<int> get, Action<int> set, int to, float seconds, object? target = null) => throw new NotImplementedException();
    public static Tween Value(Component? owner, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds, object? target = null) => throw new NotImplementedException();
    public static Tween Value(Component? owner, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds, object? target = null) => throw new NotImplementedException();
    public static Tween Value(Component? owner, Func<Color> get, Action<Color> set, Color to, float seconds, object? target = null) => throw new NotImplementedException();

    public static Tween Position(Component? owner, Transform target, Vector3 to, float seconds, Axes axes = Axes.All) => throw new NotImplementedException();
    public static Tween LocalPosition(Component? owner, Transform target, Vector3 to, float seconds, Axes axes = Axes.All) => throw new NotImplementedException();
    public static Tween Rotation(Component? owner, Transform target, Vector3 eulerAngles, float seconds, RotateMode mode = RotateMode.Fast) => throw new NotImplementedException();
    public static Tween LocalRotation(Component? owner, Transform target, Vector3 eulerAngles, float seconds, RotateMode mode = RotateMode.Fast) => throw new NotImplementedException();
    public static Tween Rotation(Component? owner, Transform target, Quaternion to, float seconds) => throw new NotImplementedException();
    public static Tween LocalRotation(Component? owner, Transform target, Quaternion to, float seconds) => throw new NotImplementedException();
    public static Tween Scale(Component? owner, Transform target, Vector3 to, float seconds, Axes axes = Axes.All) => throw new NotImplementedException();
    public static Tween Scale(Component? owner, Transform target, float to, float seconds) => Scale(owner, target, new Vector3(to), seconds);

    public static Tween AnchoredPosition(Component? owner, RectTransform target, Vector2 to, float seconds, Axes axes = Axes.All) => throw new NotImplementedException();
    public static Tween Size(Component? owner, RectTransform target, Vector2 to, float seconds, Axes axes = Axes.All) => throw new NotImplementedException();
    public static Tween Alpha(Component? owner, CanvasGroup target, float to, float seconds) => throw new NotImplementedException();
    public static Tween Alpha(Component? owner, Graphic target, float to, float seconds) => throw new NotImplementedException();
    public static Tween Tint(Component? owner, Graphic target, Color to, float seconds) => throw new NotImplementedException();
    public static Tween Fill(Component? owner, Image target, float to, float seconds) => throw new NotImplementedException();
    public static Tween Typed(Component? owner, Text target, string text, float seconds) => throw new NotImplementedException();

    public static Tween Alpha(Component? owner, SpriteRenderer target, float to, float seconds) => throw new NotImplementedException();
    public static Tween Tint(Component? owner, SpriteRenderer target, Color to, float seconds) => throw new NotImplementedException();
    public static Tween Tint(Component? owner, TextMesh target, Color to, float seconds) => throw new NotImplementedException();
    public static Tween Tint(Component? owner, Material target, Color to, float seconds, string property = "_Color") => throw new NotImplementedException();
    public static Tween Number(Component? owner, Material target, string property, float to, float seconds) => throw new NotImplementedException();
    public static Tween Tint(Component? owner, Light target, Color to, float seconds) => throw new NotImplementedException();
    public static Tween Intensity(Component? owner, Light target, float to, float seconds) => throw new NotImplementedException();
    public static Tween Background(Component? owner, Camera target, Color to, float seconds) => throw new NotImplementedException();
    public static Tween OrthographicSize(Component? owner, Camera target, float to, float seconds) => throw new NotImplementedException();
    public static Tween FieldOfView(Component? owner, Camera target, float to, float seconds) => throw new NotImplementedException();
    public static Tween Volume(Component? owner, SoundSource target, float to, float seconds) => throw new NotImplementedException();

    /// <summary>Random swings about the present place; <paramref name="vibrato"/> swings a second, turned by up to <paramref name="randomness"/> degrees.</summary>
    public static Tween ShakePosition(Component? owner, Transform target, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) => throw new NotImplementedException();
    public static Tween ShakeRotation(Component? owner, Transform target, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) => throw new NotImplementedException();
    public static Tween ShakeScale(Component? owner, Transform target, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) => throw new NotImplementedException();

    public static Sequence Sequence(Component? owner) => throw new NotImplementedException();
}

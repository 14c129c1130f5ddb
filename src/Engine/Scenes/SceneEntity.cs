using System.Diagnostics.CodeAnalysis;

namespace Segno.Engine;

/// <summary>
/// The base of scene objects and components. Once destroyed, an object equals null, but its own running code can still read its fields.
/// </summary>
public abstract class SceneEntity
{
    // True from the call of `Destroy` on, although `OnDestroy` can run later.
    internal bool IsGone;
    internal bool IsFinished;

    public static bool operator ==(SceneEntity? a, SceneEntity? b)
    {
        var noA = a is null || a.IsGone;
        var noB = b is null || b.IsGone;
        return noA || noB ? noA && noB : ReferenceEquals(a, b);
    }

    public static bool operator !=(SceneEntity? a, SceneEntity? b) => !(a == b);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}

/// <summary>Checks whether references, also those of interface types, are neither null nor destroyed.</summary>
public static class Existence
{
    public static bool Alive([NotNullWhen(true)] object? thing) => thing is SceneEntity entity ? !entity.IsGone : thing is not null;

    /// <summary>Returns the object, or null if it is destroyed, so that the operators ?. and ?? work.</summary>
    public static T? OrNull<T>(this T? entity) where T : SceneEntity => entity is null || entity.IsGone ? null : entity;
}

using System.Diagnostics.CodeAnalysis;

namespace Segno.Engine;

/// <summary>The base of scene objects and components. A destroyed object or component equals null in comparisons with == and !=.</summary>
public abstract class SceneEntity
{
    // True as soon as the object or component is destroyed. `OnDestroy` can run later.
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

/// <summary>Methods that treat a destroyed object like null.</summary>
public static class Existence
{
    public static bool Alive([NotNullWhen(true)] object? thing) => thing is SceneEntity entity ? !entity.IsGone : thing is not null;

    /// <summary>Returns the object, or null if it is destroyed, so that the operators ?. and ?? work.</summary>
    public static T? OrNull<T>(this T? entity) where T : SceneEntity => entity is null || entity.IsGone ? null : entity;
}

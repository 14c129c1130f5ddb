using System.Diagnostics.CodeAnalysis;

namespace Segno.Engine;

/// <summary>Base of scene objects and components: once destroyed it compares equal to null, though code that still runs in it may read its fields.</summary>
public abstract class SceneEntity
{
    // Gone from the call of Destroy on, finished once OnDestroy has run at the end of the frame.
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

/// <summary>Tells whether a reference of any type, interfaces included, still means something.</summary>
public static class Existence
{
    public static bool Alive([NotNullWhen(true)] object? thing) => thing is SceneEntity entity ? !entity.IsGone : thing is not null;

    /// <summary>The thing itself while it lives, else null, so that the usual null operators may follow.</summary>
    public static T? OrNone<T>(this T? entity) where T : SceneEntity => entity is null || entity.IsGone ? null : entity;
}

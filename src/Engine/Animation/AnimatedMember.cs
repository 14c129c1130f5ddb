using System.Numerics;

namespace Segno.Engine;

/// <summary>A property that animation clips change, such as a position or a colour. It is read and written as up to four numbers.</summary>
internal sealed class AnimatedMember
{
    private readonly SceneObject holder;
    private readonly Func<Vector4> get;
    private readonly Action<Vector4> set;
    private readonly Form form;
    private readonly Vector4 rest;
    private readonly bool[] isAnimated = new bool[4];
    private Vector4 from;
    private Vector4 to;
    private bool isMoved;

    private AnimatedMember(SceneObject holder, Func<Vector4> get, Action<Vector4> set, Form form = Form.Number)
    {
        this.holder = holder;
        this.get = get;
        this.set = set;
        this.form = form;
        rest = get();
    }

    private enum Form { Number, Angle, Switch }

    /// <summary>Returns the property `name` of the object, or null if the object has no such property.</summary>
    public static AnimatedMember? Find(SceneObject holder, string name, string part)
    {
        var transform = holder.Transform;
        switch (name)
        {
            case "LocalPosition": return new(holder, () => new(transform.LocalPosition, 0), v => transform.LocalPosition = v.AsVector3());
            case "LocalEulerAngles": return new(holder, () => new(transform.LocalEulerAngles, 0), v => transform.LocalEulerAngles = v.AsVector3(), Form.Angle);
            case "LocalScale": return new(holder, () => new(transform.LocalScale, 0), v => transform.LocalScale = v.AsVector3());
            case "IsActive": return new(holder, () => new(holder.IsActive ? 1 : 0), v => holder.IsActive = v.X >= 0.5f, Form.Switch);
            case "Alpha":
                if (holder.Get<CanvasGroup>() is { } group) return new(holder, () => new(group.Alpha), v => group.Alpha = v.X);
                if (holder.Get<Graphic>() is { } graphic) return new(holder, () => new(graphic.Color.A), v => graphic.Color = graphic.Color.WithAlpha(v.X));
                if (holder.Get<SpriteRenderer>() is { } sprite) return new(holder, () => new(sprite.Color.A), v => sprite.Color = sprite.Color.WithAlpha(v.X));
                return null;
        }

        if (!name.StartsWith('_') || holder.Get<Renderer>() is not { } renderer || !renderer.SharedMaterial.Has(name)) return null;
        return part switch
        {
            "R" or "G" or "B" or "A" => new(holder, () => renderer.Material.GetColor(name).ToVector(), v => renderer.Material.SetColor(name, Color.From(v))),
            "" => new(holder, () => new(renderer.Material.GetFloat(name)), v => renderer.Material.SetFloat(name, v.X)),
            _ => new(holder, () => renderer.Material.GetVector(name), v => renderer.Material.SetVector(name, v)),
        };
    }

    public void Claim(int part) => isAnimated[part] = true;

    /// <summary>Stores the current value as the start of a blend.</summary>
    public void Hold() => from = get();

    public void BlendFrom(int part, float value) => from[part] = value;

    public void BeginPose()
    {
        to = rest;
        isMoved = false;
    }

    public void Pose(int part, float value)
    {
        to[part] = value;
        isMoved = true;
    }

    /// <summary>
    /// Writes the blended value to the property. If the current clip does not animate the property, `all` decides: true blends it to its rest value, false
    /// leaves it unchanged.
    /// </summary>
    public void Write(float weight, bool all)
    {
        if (!isMoved && !all || holder.IsGone) return;
        var present = get();
        var value = present;
        for (var i = 0; i < 4; i++)
        {
            if (!isAnimated[i]) continue;
            value[i] = weight >= 1 || form == Form.Switch ? to[i]
                : form == Form.Angle ? Maths.LerpAngle(from[i], to[i], weight)
                : Maths.Lerp(from[i], to[i], weight);
        }

        if (value != present) set(value);
    }

    public void Rest()
    {
        BeginPose();
        Write(1, all: true);
    }
}

using System.Numerics;

namespace Segno.Engine;

/// <summary>A shader and the values of its properties, by name. "_Color" and "_MainTex" are the main colour and texture.</summary>
public sealed class Material
{
    private const string MainColor = "_Color";
    private const string MainTexture = "_MainTex";

    private static readonly Dictionary<string, Material> Plain = [];
    private static int made;

    private readonly int number = Interlocked.Increment(ref made);
    private Property[] properties = [];

    public Material(string shader, string name = "")
    {
        Name = name;
        Info = Shaders.Find(shader) ?? Shaders.Find(Shaders.Diffuse)!;
        RefreshLook();
    }

    private Material(Material other)
    {
        Name = other.Name;
        Info = other.Info;
        Color = other.Color;
        TextureOffset = other.TextureOffset;
        TextureScale = other.TextureScale;
        properties = [.. other.properties];
        Texture = other.Texture;
    }

    public string Name { get; set; }

    /// <summary>The name of the shader. An unknown name is logged once and ignored.</summary>
    public string Shader
    {
        get => Info.Name;
        set
        {
            Info = Shaders.Find(value) ?? Info;
            RefreshLook();
        }
    }

    public Color Color { get; set; } = Color.White;

    public Texture? Texture
    {
        get;
        set
        {
            field = value;
            RefreshLook();
        }
    }

    /// <summary>The offset of the texture, as a share of its size.</summary>
    public Vector2 TextureOffset
    {
        get;
        set
        {
            field = value;
            RefreshLook();
        }
    }

    /// <summary>How often the texture repeats in each direction.</summary>
    public Vector2 TextureScale
    {
        get;
        set
        {
            field = value;
            RefreshLook();
        }
    } = Vector2.One;

    /// <summary>
    /// The properties that were set, by name, without matrices, missing textures and a white main colour. Each value is a <see cref="Engine.Color"/>,
    /// float, <see cref="Vector4"/> or <see cref="Engine.Texture"/>.
    /// </summary>
    internal IEnumerable<KeyValuePair<string, object>> Properties
    {
        get
        {
            if (Color != Color.White) yield return new(MainColor, Color);
            if (Texture is { } texture) yield return new(MainTexture, texture);
            foreach (var property in properties)
            {
                object? value = property.Kind switch
                {
                    ValueKind.Color => Color.From(property.Value),
                    ValueKind.Number => property.Value.X,
                    ValueKind.Vector => property.Value,
                    _ => property.Texture,
                };
                if (value is not null) yield return new(property.Name, value);
            }
        }
    }

    internal ShaderInfo Info { get; private set; }

    /// <summary>
    /// A number for the shader, texture and properties, without the main colour. Objects whose materials have equal numbers can share a draw call.
    /// </summary>
    internal ulong Look { get; private set; }

    public bool Has(string property) => property is MainColor or MainTexture || Find(property) >= 0 || Info.Defaults.ContainsKey(property);

    public Color GetColor(string property) => property == MainColor ? Color : Color.From(GetVector(property));

    public void SetColor(string property, Color value)
    {
        if (property == MainColor) Color = value;
        else Place(property, ValueKind.Color).Value = value.ToVector();
    }

    public float GetFloat(string property) => GetVector(property).X;

    public void SetFloat(string property, float value) => Place(property, ValueKind.Number).Value = new(value);

    public Vector4 GetVector(string property)
    {
        if (property == MainColor) return Color.ToVector();
        var index = Find(property);
        return index >= 0 ? properties[index].Value : Info.Defaults.GetValueOrDefault(property);
    }

    public void SetVector(string property, Vector4 value)
    {
        if (property == MainColor) Color = Color.From(value);
        else Place(property, ValueKind.Vector).Value = value;
    }

    public Matrix4x4 GetMatrix(string property) => Find(property) is >= 0 and var index ? properties[index].Matrix : default;

    public void SetMatrix(string property, in Matrix4x4 value) => Place(property, ValueKind.Matrix).Matrix = value;

    public Texture? GetTexture(string property)
    {
        if (property == MainTexture) return Texture;
        var index = Find(property);
        return index >= 0 ? properties[index].Texture : null;
    }

    public void SetTexture(string property, Texture? value)
    {
        if (property == MainTexture) Texture = value;
        else Place(property, ValueKind.Texture).Texture = value;
    }

    public Material Copy() => new(this);

    /// <summary>Returns the shared default material of a shader.</summary>
    internal static Material PlainOf(string shader)
    {
        lock (Plain)
        {
            if (!Plain.TryGetValue(shader, out var material)) Plain[shader] = material = new(shader, shader);
            return material;
        }
    }

    // Drops the default materials, because the game may have changed their colours.
    internal static void Reset()
    {
        lock (Plain) Plain.Clear();
    }

    private int Find(string property)
    {
        for (var i = 0; i < properties.Length; i++)
            if (properties[i].Name == property) return i;
        return -1;
    }

    private ref Property Place(string property, ValueKind kind)
    {
        var index = Find(property);
        if (index < 0)
        {
            index = properties.Length;
            Array.Resize(ref properties, index + 1);
            properties[index].Name = property;
            RefreshLook();
        }

        properties[index].Kind = kind;
        return ref properties[index];
    }

    private void RefreshLook()
    {
        var isPlain = properties.Length == 0 && TextureOffset == Vector2.Zero && TextureScale == Vector2.One;
        Look = (ulong)Info.Number << 56 | (isPlain ? (ulong)(uint)(Texture?.Number ?? 0) : 1ul << 55 | (uint)number);
    }

    private enum ValueKind { Color, Number, Vector, Texture, Matrix }

    private struct Property
    {
        public string Name;
        public ValueKind Kind;
        public Vector4 Value;
        public Texture? Texture;
        public Matrix4x4 Matrix;
    }
}

using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// How a surface looks: a shader by name and its properties by name. "_Color" and "_MainTex" are the main colour and picture.
/// </summary>
public sealed class Material
{
    public Material(string shader, string name = "") => throw new NotImplementedException();

    public string Name { get; set; }

    /// <summary>An unknown name keeps the present shader and is logged once.</summary>
    public string Shader { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Color Color { get => GetColor("_Color"); set => SetColor("_Color", value); }
    public Texture? Texture { get => GetTexture("_MainTex"); set => SetTexture("_MainTex", value); }
    public Vector2 TextureOffset { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 TextureScale { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public bool Has(string property) => throw new NotImplementedException();
    public Color GetColor(string property) => throw new NotImplementedException();
    public void SetColor(string property, Color value) => throw new NotImplementedException();
    public float GetFloat(string property) => throw new NotImplementedException();
    public void SetFloat(string property, float value) => throw new NotImplementedException();
    public Vector4 GetVector(string property) => throw new NotImplementedException();
    public void SetVector(string property, Vector4 value) => throw new NotImplementedException();
    public Texture? GetTexture(string property) => throw new NotImplementedException();
    public void SetTexture(string property, Texture? value) => throw new NotImplementedException();

    /// <summary>What was set, by property name: a <see cref="Engine.Color"/>, float, <see cref="Vector4"/> or <see cref="Engine.Texture"/> each.</summary>
    internal IEnumerable<KeyValuePair<string, object>> Properties => throw new NotImplementedException();

    public Material Copy() => throw new NotImplementedException();
}

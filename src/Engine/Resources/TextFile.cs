namespace Segno.Engine;

/// <summary>The content of a file as text and as bytes.</summary>
public sealed class TextFile(string name, byte[] bytes)
{
    public string Name { get; } = name;
    public byte[] Bytes { get; } = bytes;
    public string Text => field ??= System.Text.Encoding.UTF8.GetString(Bytes.AsSpan().TrimStart("\uFEFF"u8));
}

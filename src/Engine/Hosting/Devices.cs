namespace Segno.Engine;

/// <summary>The devices for graphics, sound and input, and the operating system.</summary>
public sealed record Devices(IGraphicsDevice Graphics, ISoundDevice Sound, IInputSource Input, IPlatform Platform);

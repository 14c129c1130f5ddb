namespace Segno.Engine;

/// <summary>The devices that the engine uses.</summary>
public sealed record Devices(IGraphicsDevice Graphics, ISoundDevice Sound, IInputSource Input, IPlatform Platform);

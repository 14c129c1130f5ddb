namespace Segno.Engine;

/// <summary>What the engine needs of the machine.</summary>
public sealed record Devices(IGraphicsDevice Graphics, ISoundDevice Sound, IInputSource Input, IPlatform Platform);

namespace Segno.Engine;

/// <summary>The devices that the engine needs of the machine: graphics, sound, input and the system.</summary>
public sealed record Devices(IGraphicsDevice Graphics, ISoundDevice Sound, IInputSource Input, IPlatform Platform);

/*
 * Sorts the uniforms of a linked shader program once, in the constructor, and later writes the
 * values of a material into them. `Fill` writes to the program in use, so `GlDevice` selects the
 * program first. The scene data do not pass through here; they come from the uniform block, which
 * is only connected to its binding point.
 */
using Segno.Engine;
using Silk.NET.OpenGL;

namespace Segno.Desktop;

/// <summary>A compiled shader program, and the material properties that it reads.</summary>
internal sealed class GlProgram
{
    private readonly GL gl;
    private readonly List<(string Name, int Location, UniformType Type)> values = [];
    private readonly List<(string Name, int Unit)> pictures = [];
    private readonly int placeLocation = -1;

    public GlProgram(GL gl, uint id)
    {
        (this.gl, Id) = (gl, id);
        gl.UseProgram(id);
        var block = gl.GetUniformBlockIndex(id, "Scene");
        // The largest number is OpenGL's answer for a program without this block.
        if (block != uint.MaxValue) gl.UniformBlockBinding(id, block, GlShaders.SceneBinding);
        for (var i = 0u; i < gl.GetProgram(id, ProgramPropertyARB.ActiveUniforms); i++)
        {
            var name = gl.GetActiveUniform(id, i, out _, out UniformType type);
            var location = gl.GetUniformLocation(id, name);
            // Members of a uniform block are listed, too, but have no location of their own.
            if (location < 0) continue;
            if (name == "_MainTexPlace")
            {
                placeLocation = location;
            }
            else if (type == UniformType.Sampler2D)
            {
                // Each sampler gets the next unit, starting at 0, and keeps it; `Fill` then only
                // binds textures to the units.
                gl.Uniform1(location, pictures.Count);
                pictures.Add((name, pictures.Count));
            }
            else
            {
                values.Add((name, location, type));
            }
        }
    }

    public uint Id { get; }

    public void Fill(Material material, Texture? mainTexture, GlTextures textures)
    {
        if (placeLocation >= 0)
        {
            var (offset, scale) = (material.TextureOffset, material.TextureScale);
            gl.Uniform4(placeLocation, offset.X, offset.Y, scale.X, scale.Y);
        }

        // Materials can share a program, and uniforms keep their values, so all are written again
        // for each drawing.
        foreach (var (name, location, type) in values)
        {
            if (type == UniformType.FloatMat4)
            {
                var matrix = material.GetMatrix(name);
                // Passes the 16 numbers from `M11` on, without transposing.
                gl.UniformMatrix4(location, 1, false, in matrix.M11);
                continue;
            }

            var value = material.GetVector(name);
            switch (type)
            {
                case UniformType.Float: gl.Uniform1(location, value.X); break;
                case UniformType.Int: gl.Uniform1(location, (int)value.X); break;
                case UniformType.FloatVec2: gl.Uniform2(location, value.X, value.Y); break;
                case UniformType.FloatVec3: gl.Uniform3(location, value.X, value.Y, value.Z); break;
                default: gl.Uniform4(location, value.X, value.Y, value.Z, value.W); break;
            }
        }

        // A texture with an offset or a scale must repeat beyond its edges.
        var isMoved = material.TextureOffset != default || material.TextureScale != System.Numerics.Vector2.One;
        foreach (var (name, unit) in pictures)
        {
            var isMain = name == "_MainTex";
            // The main texture comes from the caller, the others from the material.
            textures.Bind(isMain ? mainTexture : material.GetTexture(name), unit, isRepeating: isMain && isMoved);
        }
    }
}

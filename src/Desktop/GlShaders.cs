using System.Numerics;
using System.Text;
using Segno.Engine;
using Silk.NET.OpenGL;

namespace Segno.Desktop;

/// <summary>Builds the programs from the shader files, each form of one when it is first needed.</summary>
internal sealed class GlShaders(GL gl, string folder)
{
    public const uint SceneBinding = 0;

    private readonly Dictionary<int, GlProgram?> programs = [];
    private readonly Dictionary<string, GlProgram> built = [];

    /// <summary>Null, with one line in the log, where the file is missing or wrong.</summary>
    public GlProgram? Get(ShaderInfo shader, bool isQuads, bool isTextured, bool hasLamps)
    {
        var key = shader.Number << 3 | (isQuads ? 1 : 0) | (isTextured ? 2 : 0) | (hasLamps && !isQuads ? 4 : 0);
        if (programs.TryGetValue(key, out var program)) return program;
        var switches = shader.Switches.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList();
        if ((key & 1) != 0) switches.Add("QUADS");
        if ((key & 2) != 0) switches.Add("TEXTURED");
        if ((key & 4) != 0) switches.Add("LAMPS");
        try
        {
            program = Build(shader.File, switches);
        }
        catch (Exception exception) when (exception is IOException or DesktopException)
        {
            Log.Error($"The shader \"{shader.Name}\" does not work: {exception.Message}");
        }

        programs[key] = program;
        return program;
    }

    private GlProgram Build(string file, List<string> switches)
    {
        // Several names may stand for one file.
        var name = $"{file} {string.Join(' ', switches)}";
        if (built.TryGetValue(name, out var program)) return program;
        var vertex = Compile(ShaderType.VertexShader, file, [.. switches, "VERTEX"]);
        var fragment = Compile(ShaderType.FragmentShader, file, switches);
        var id = gl.CreateProgram();
        gl.AttachShader(id, vertex);
        gl.AttachShader(id, fragment);
        gl.LinkProgram(id);
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0) throw new DesktopException(gl.GetProgramInfoLog(id));
        return built[name] = new(gl, id);
    }

    private uint Compile(ShaderType type, string file, List<string> switches)
    {
        var source = new StringBuilder();
        Append(source, file + ".glsl", switches);
        var id = gl.CreateShader(type);
        gl.ShaderSource(id, source.ToString());
        gl.CompileShader(id);
        return gl.GetShader(id, ShaderParameterName.CompileStatus) != 0 ? id : throw new DesktopException(gl.GetShaderInfoLog(id));
    }

    // The language has no includes, and wants the version before everything else.
    private void Append(StringBuilder source, string file, List<string> switches)
    {
        const string include = "#include ";
        foreach (var line in File.ReadLines(Path.Combine(folder, file)))
        {
            if (line.StartsWith(include, StringComparison.Ordinal))
            {
                Append(source, line[include.Length..].Trim().Trim('"'), []);
                continue;
            }

            source.Append(line).Append('\n');
            if (!line.StartsWith("#version", StringComparison.Ordinal)) continue;
            foreach (var name in switches) source.Append("#define ").Append(name).Append('\n');
        }
    }
}

/// <summary>One program and the material properties that it reads.</summary>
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
        if (block != uint.MaxValue) gl.UniformBlockBinding(id, block, GlShaders.SceneBinding);
        for (var i = 0u; i < gl.GetProgram(id, ProgramPropertyARB.ActiveUniforms); i++)
        {
            var name = gl.GetActiveUniform(id, i, out _, out UniformType type);
            var location = gl.GetUniformLocation(id, name);
            if (location < 0) continue;
            if (name == "_MainTexPlace")
            {
                placeLocation = location;
            }
            else if (type == UniformType.Sampler2D)
            {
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

        foreach (var (name, location, type) in values)
        {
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

        foreach (var (name, unit) in pictures) textures.Bind(name == "_MainTex" ? mainTexture : material.GetTexture(name), unit);
    }
}

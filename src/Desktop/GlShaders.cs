using System.Text;
using Segno.Engine;
using Silk.NET.OpenGL;

namespace Segno.Desktop;

/// <summary>Compiles the shader files. Each variant is compiled when it is first needed.</summary>
internal sealed class GlShaders(GL gl, string folder)
{
    public const uint SceneBinding = 0;

    private readonly Dictionary<int, GlProgram?> programs = [];
    private readonly Dictionary<string, GlProgram> built = [];

    /// <summary>
    /// Returns the program for a material; null if the shader file is missing or invalid. The first failure of each variant is logged.
    /// </summary>
    public GlProgram? Get(Material material, bool isQuads, bool isTextured, int lamps)
    {
        var shader = material.Info;
        if (isQuads || !shader.IsLit) lamps = 0;
        var key = shader.Number << 5 | (isQuads ? 1 : 0) | (isTextured ? 2 : 0) | (shader.IsChosen(material) ? 4 : 0) | Math.Min(lamps, 2) << 3;
        if (programs.TryGetValue(key, out var program)) return program;
        var switches = shader.Switches.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList();
        if ((key & 1) != 0) switches.Add("QUADS");
        if ((key & 2) != 0) switches.Add("TEXTURED");
        if ((key & 4) != 0) switches.Add(shader.Option);
        // Compiling takes time, so two or more point lights always use the variant for the largest number of lights.
        if (lamps > 0) switches.Add(lamps == 1 ? "LAMPS 1" : $"LAMPS {DrawLook.MaxPointLights}");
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
        // Identifies the program by its file, not by the name of the shader, because several shaders can share one file.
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

    // Adds a shader file to the source. GLSL has no includes, so they are inserted here. `switches` are defined after the line with the version.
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

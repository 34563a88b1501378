/*
 * Builds one OpenGL program from a vertex and a fragment shader that share a name, and sets its
 * uniforms. The constructor compiles and links at once and throws if linking fails, so a finished
 * object can be used. Call Use before Set, because OpenGL writes uniforms to the program in use.
 */
namespace Tarnwick.Desktop.Gpu;

using System.Text;

/// <summary>A compiled pair of the embedded shaders, each prefixed with some defines and common.glsl.</summary>
internal sealed unsafe class ShaderProgram
{
    private const int LogBytes = 4096;

    private readonly uint _id = Gl.CreateProgram();
    private readonly Dictionary<string, int> _locations = [];

    public ShaderProgram(string name, IEnumerable<string> defines)
    {
        // The version has to be the first line, and the defines precede common.glsl so that they
        // hold there too. The closing #line makes errors count from the top of the shader's own
        // file.
        string head =
            $"#version 330 core\n{string.Concat(defines.Select(define => $"#define {define}\n"))}{Source("common.glsl")}\n#line 1\n";
        // Compile errors are only collected here; a shader that failed to compile makes the link
        // fail, and the exception then shows them.
        string complaints =
            Attach(Gl.VertexShader, head + Source(name + ".vert")) + Attach(Gl.FragmentShader, head + Source(name + ".frag"));
        Gl.LinkProgram(_id);

        int isLinked;
        Gl.GetProgramiv(_id, Gl.LinkStatus, &isLinked);
        if (isLinked == 0)
            throw new InvalidOperationException($"The {name} shader does not compile: {complaints}{ReadLog(Gl.GetProgramInfoLog, _id)}");
    }

    public void Use() => Gl.UseProgram(_id);

    public void Set(string uniform, int value) => Gl.Uniform1i(Locate(uniform), value);

    public void Set(string uniform, params ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Gl.Uniform4fv(Locate(uniform), values.Length, first);
    }

    private static string Source(string file)
    {
        using var reader = new StreamReader(typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }

    /// <summary>
    /// A longer log is cut to fit the buffer. The length stays 0 if there is nothing to report,
    /// which gives an empty string.
    /// </summary>
    private static string ReadLog(delegate* unmanaged<uint, int, int*, byte*, void> read, uint id)
    {
        byte* text = stackalloc byte[LogBytes];
        int length = 0;
        read(id, LogBytes, &length, text);
        return Encoding.UTF8.GetString(text, length);
    }

    private string Attach(int stage, string source)
    {
        uint shader = Gl.CreateShader(stage);
        fixed (byte* text = Gl.Text(source))
        {
            // OpenGL takes an array of strings, here of one. With null for the lengths it reads up
            // to a zero byte, so the text must end in one.
            byte* lines = text;
            Gl.ShaderSource(shader, 1, &lines, null);
        }

        Gl.CompileShader(shader);
        Gl.AttachShader(_id, shader);
        string complaints = ReadLog(Gl.GetShaderInfoLog, shader);
        // OpenGL only marks the shader for deletion while it is attached to the program, so
        // linking still works.
        Gl.DeleteShader(shader);
        return complaints;
    }

    /// <summary>
    /// Asks the driver once for each name. A uniform that the program lacks gives -1, which is
    /// remembered too, and OpenGL ignores values set there.
    /// </summary>
    private int Locate(string uniform)
    {
        if (_locations.TryGetValue(uniform, out int location))
            return location;

        fixed (byte* name = Gl.Text(uniform))
            return _locations[uniform] = Gl.GetUniformLocation(_id, name);
    }
}

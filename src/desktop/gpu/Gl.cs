/*
 * Holds OpenGL's constants and a typed pointer to each function, fetched by name through Find. The
 * pointers are filled together when the type is initialised, so a context must be current by then.
 * Calls then go straight to the driver: nothing compares a signature with the real function, and a
 * wrong order or width of parameters corrupts the call. Enums are passed here as int, object names
 * as uint, booleans as byte and byte offsets as nint. Many calls act on whatever was bound last,
 * so the order of binding and use matters.
 */
namespace Tarnwick.Desktop.Gpu;

/// <summary>
/// The part of OpenGL 3.3 that the renderer uses. Raylib's own layer has no 32-bit indices, shadow samplers or multisampled
/// targets. It may be touched only once the window is open.
/// </summary>
internal static unsafe partial class Gl
{
    /// <summary>
    /// These values are fixed by OpenGL. Being constants, they are compiled into their users, and
    /// reading one does not load the library.
    /// </summary>
    public const int Triangles = 0x0004;
    public const int UnsignedByte = 0x1401;
    public const int UnsignedInt = 0x1405;
    public const int Float = 0x1406;
    /// <summary>
    /// The three buffer bits are flags to be combined: depth, stencil and colour together make
    /// 0x4500.
    /// </summary>
    public const int DepthBit = 0x0100;
    public const int StencilBit = 0x0400;
    public const int ColorBit = 0x4000;
    public const int One = 0x0001;
    /// <summary>
    /// With the next factor this gives ordinary transparency: at alpha 0.25, a quarter of the new
    /// colour is added to three quarters of the old.
    /// </summary>
    public const int SourceAlpha = 0x0302;
    public const int OneMinusSourceAlpha = 0x0303;
    /// <summary>
    /// Lets a surface pass at exactly the depth already stored, which a strict comparison would
    /// reject.
    /// </summary>
    public const int LessOrEqual = 0x0203;
    public const int NotEqual = 0x0205;
    public const int Always = 0x0207;
    public const int Keep = 0x1E00;
    public const int Replace = 0x1E01;
    public const int Clockwise = 0x0900;
    public const int CounterClockwise = 0x0901;
    public const int Culling = 0x0B44;
    public const int DepthTest = 0x0B71;
    public const int StencilTest = 0x0B90;
    public const int ScissorTest = 0x0C11;
    public const int Blend = 0x0BE2;
    /// <summary>
    /// PolygonOffset has no effect on filled triangles until this feature is switched on.
    /// </summary>
    public const int PolygonOffsetFill = 0x8037;
    public const int Texture2D = 0x0DE1;
    /// <summary>
    /// An array texture gets its storage from TexImage3D, with the number of layers as the depth.
    /// </summary>
    public const int Texture2DArray = 0x8C1A;
    /// <summary>
    /// Shaders fetch from such a texture by whole index, without filtering or mipmaps.
    /// </summary>
    public const int TextureBuffer = 0x8C2A;
    /// <summary>
    /// Other units follow in order, so unit 3 is Texture0 + 3, or 0x84C3. A sampler uniform takes
    /// the plain 3 instead.
    /// </summary>
    public const int Texture0 = 0x84C0;
    public const int MagFilter = 0x2800;
    public const int MinFilter = 0x2801;
    public const int WrapS = 0x2802;
    public const int WrapT = 0x2803;
    /// <summary>
    /// In OpenGL 3.3 this comes from an extension, not from the core.
    /// </summary>
    public const int Anisotropy = 0x84FE;
    /// <summary>
    /// A shadow sampler needs this set to CompareToReference; on a depth texture without it, the
    /// result is undefined.
    /// </summary>
    public const int CompareMode = 0x884C;
    public const int CompareToReference = 0x884E;
    public const int Nearest = 0x2600;
    public const int Linear = 0x2601;
    /// <summary>
    /// The two mipmap filters are valid for MinFilter only. They need a complete chain of levels,
    /// or the texture counts as incomplete.
    /// </summary>
    public const int LinearNearestMip = 0x2701;
    public const int LinearBlendedMips = 0x2703;
    public const int Repeat = 0x2901;
    public const int ClampToEdge = 0x812F;
    public const int Red = 0x1903;
    /// <summary>
    /// R8, like the other sized names, says how the texture is stored; Red and Rgba can describe
    /// the layout of the pixels passed in.
    /// </summary>
    public const int R8 = 0x8229;
    public const int Rgba = 0x1908;
    public const int Rgba8 = 0x8058;
    public const int Rgba32F = 0x8814;
    public const int Depth = 0x1902;
    public const int DepthStencil = 0x84F9;
    /// <summary>
    /// A pixel type for combined depth and stencil: 24 bits and 8 bits in one 32-bit value.
    /// </summary>
    public const int Packed24And8 = 0x84FA;
    public const int Depth24 = 0x81A6;
    public const int Depth24Stencil8 = 0x88F0;
    public const int ArrayBuffer = 0x8892;
    public const int IndexBuffer = 0x8893;
    public const int UniformBuffer = 0x8A11;
    /// <summary>
    /// A hint about use, not a limit: a buffer made with either hint can still be rewritten.
    /// </summary>
    public const int StreamDraw = 0x88E0;
    public const int StaticDraw = 0x88E4;
    public const int FragmentShader = 0x8B30;
    public const int VertexShader = 0x8B31;
    public const int LinkStatus = 0x8B82;
    /// <summary>
    /// Binding to this target sets both the read and the draw framebuffer; the next two set one
    /// each.
    /// </summary>
    public const int Framebuffer = 0x8D40;
    public const int ReadFramebuffer = 0x8CA8;
    public const int DrawFramebuffer = 0x8CA9;
    public const int Renderbuffer = 0x8D41;
    /// <summary>
    /// The first colour attachment; the others follow it in number.
    /// </summary>
    public const int ColorAttachment = 0x8CE0;
    public const int DepthAttachment = 0x8D00;
    public const int DepthStencilAttachment = 0x821A;
    public const int Vendor = 0x1F00;
    public const int Renderer = 0x1F01;
    public const int Version = 0x1F02;
    public const int MaxSamples = 0x8D57;

    /// <summary>
    /// Field initialisers run in the order of the text, each through Find, before any of these can
    /// be called.
    /// </summary>
    public static readonly delegate* unmanaged<int, void> Enable = (delegate* unmanaged<int, void>)Find("glEnable");
    public static readonly delegate* unmanaged<int, void> Disable = (delegate* unmanaged<int, void>)Find("glDisable");
    public static readonly delegate* unmanaged<int, int, int, int, void> Viewport =
        (delegate* unmanaged<int, int, int, int, void>)Find("glViewport");
    /// <summary>
    /// Counted in pixels from the lower left corner. While the scissor test is on, it limits Clear
    /// as well as drawing.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, void> Scissor =
        (delegate* unmanaged<int, int, int, int, void>)Find("glScissor");
    public static readonly delegate* unmanaged<int, void> Clear = (delegate* unmanaged<int, void>)Find("glClear");
    public static readonly delegate* unmanaged<float, float, float, float, void> ClearColor =
        (delegate* unmanaged<float, float, float, float, void>)Find("glClearColor");
    /// <summary>
    /// Takes 0 or 1. While it is 0, Clear leaves the depth buffer untouched too.
    /// </summary>
    public static readonly delegate* unmanaged<byte, void> DepthMask = (delegate* unmanaged<byte, void>)Find("glDepthMask");
    public static readonly delegate* unmanaged<int, void> DepthFunc = (delegate* unmanaged<int, void>)Find("glDepthFunc");
    public static readonly delegate* unmanaged<int, int, void> BlendFunc = (delegate* unmanaged<int, int, void>)Find("glBlendFunc");
    public static readonly delegate* unmanaged<int, void> FrontFace = (delegate* unmanaged<int, void>)Find("glFrontFace");
    public static readonly delegate* unmanaged<float, float, void> PolygonOffset =
        (delegate* unmanaged<float, float, void>)Find("glPolygonOffset");
    /// <summary>
    /// Takes the comparison, the reference and a mask applied to both sides. NotEqual with
    /// reference 1 and mask 0xFF passes where the stencil holds 0 and fails where it holds 1.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, uint, void> StencilFunc =
        (delegate* unmanaged<int, int, uint, void>)Find("glStencilFunc");
    /// <summary>
    /// The three actions are for a failed stencil test, a failed depth test and a pass of both, in
    /// that order.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, void> StencilOp =
        (delegate* unmanaged<int, int, int, void>)Find("glStencilOp");
    /// <summary>
    /// The text belongs to the driver: copy it, as the helpers do, and do not free it.
    /// </summary>
    public static readonly delegate* unmanaged<int, sbyte*> GetString = (delegate* unmanaged<int, sbyte*>)Find("glGetString");
    public static readonly delegate* unmanaged<int, int*, void> GetIntegerv = (delegate* unmanaged<int, int*, void>)Find("glGetIntegerv");
    /// <summary>
    /// Rows arrive from the bottom up, so an image stored from the top down must be flipped.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, void*, void> ReadPixels =
        (delegate* unmanaged<int, int, int, int, int, int, void*, void>)Find("glReadPixels");
    /// <summary>
    /// Blocks until the GPU has completed all earlier commands, which makes it costly within a
    /// frame.
    /// </summary>
    public static readonly delegate* unmanaged<void> Finish = (delegate* unmanaged<void>)Find("glFinish");
    public static readonly delegate* unmanaged<int, int, int, int, void> DrawArraysInstanced =
        (delegate* unmanaged<int, int, int, int, void>)Find("glDrawArraysInstanced");
    /// <summary>
    /// The nint is a byte offset into the index buffer of the bound vertex array, not an address in
    /// memory.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, nint, int, void> DrawElementsInstanced =
        (delegate* unmanaged<int, int, int, nint, int, void>)Find("glDrawElementsInstanced");

    public static readonly delegate* unmanaged<int, uint*, void> GenBuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenBuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteBuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteBuffers");
    /// <summary>
    /// The IndexBuffer binding is stored in the bound vertex array, so binding another one changes
    /// that array.
    /// </summary>
    public static readonly delegate* unmanaged<int, uint, void> BindBuffer = (delegate* unmanaged<int, uint, void>)Find("glBindBuffer");
    /// <summary>
    /// The second argument is the numbered slot that a shader's uniform block reads from.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, uint, void> BindBufferBase =
        (delegate* unmanaged<int, int, uint, void>)Find("glBindBufferBase");
    /// <summary>
    /// Offset and size are in bytes and must lie within the storage that BufferData made; it cannot
    /// grow the buffer.
    /// </summary>
    public static readonly delegate* unmanaged<int, nint, nint, void*, void> BufferSubData =
        (delegate* unmanaged<int, nint, nint, void*, void>)Find("glBufferSubData");

    /// <summary>
    /// Allocates new storage each time. Null data reserves the size and leaves the content
    /// undefined.
    /// </summary>
    public static readonly delegate* unmanaged<int, nint, void*, int, void> BufferData =
        (delegate* unmanaged<int, nint, void*, int, void>)Find("glBufferData");
    public static readonly delegate* unmanaged<int, uint*, void> GenVertexArrays =
        (delegate* unmanaged<int, uint*, void>)Find("glGenVertexArrays");
    public static readonly delegate* unmanaged<uint, void> BindVertexArray = (delegate* unmanaged<uint, void>)Find("glBindVertexArray");
    public static readonly delegate* unmanaged<int, void> EnableVertexAttribArray =
        (delegate* unmanaged<int, void>)Find("glEnableVertexAttribArray");

    public static readonly delegate* unmanaged<int, void> DisableVertexAttribArray =
        (delegate* unmanaged<int, void>)Find("glDisableVertexAttribArray");
    /// <summary>
    /// Remembers the buffer bound to ArrayBuffer at the time of the call, so bind that first. The
    /// byte says whether integers are scaled to 0..1 or -1..1: with 1, an unsigned byte of 255
    /// reaches the shader as 1.0.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, byte, int, nint, void> VertexAttribPointer =
        (delegate* unmanaged<int, int, int, byte, int, nint, void>)Find("glVertexAttribPointer");
    /// <summary>
    /// With 0 the attribute advances for each vertex, with 1 for each instance.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, void> VertexAttribDivisor =
        (delegate* unmanaged<int, int, void>)Find("glVertexAttribDivisor");

    public static readonly delegate* unmanaged<int, uint*, void> GenTextures =
        (delegate* unmanaged<int, uint*, void>)Find("glGenTextures");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteTextures =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteTextures");
    public static readonly delegate* unmanaged<int, void> ActiveTexture = (delegate* unmanaged<int, void>)Find("glActiveTexture");
    /// <summary>
    /// Acts on the unit that ActiveTexture chose last.
    /// </summary>
    public static readonly delegate* unmanaged<int, uint, void> BindTexture = (delegate* unmanaged<int, uint, void>)Find("glBindTexture");
    public static readonly delegate* unmanaged<int, int, int, void> TexParameteri =
        (delegate* unmanaged<int, int, int, void>)Find("glTexParameteri");
    /// <summary>
    /// After the target come level, stored format, width, height, border, pixel format, type and
    /// data. The border must be 0; null data only reserves the storage.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexImage2D =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexImage2D");
    /// <summary>
    /// Overwrites a rectangle and keeps the storage, so the texture must already have been given
    /// its size.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void> TexSubImage2D =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexSubImage2D");
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, void*, void> TexImage3D =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, int, void*, void>)Find("glTexImage3D");
    /// <summary>
    /// Links a buffer's storage to the bound buffer texture, so later writes to the buffer show up
    /// in the texture.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, uint, void> TexBuffer =
        (delegate* unmanaged<int, int, uint, void>)Find("glTexBuffer");
    /// <summary>
    /// Builds the smaller levels from the base level, so it must follow each upload. A 256 by 256
    /// texture ends with 9 levels.
    /// </summary>
    public static readonly delegate* unmanaged<int, void> GenerateMipmap = (delegate* unmanaged<int, void>)Find("glGenerateMipmap");

    public static readonly delegate* unmanaged<int, uint*, void> GenFramebuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glGenFramebuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteFramebuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteFramebuffers");
    public static readonly delegate* unmanaged<int, uint, void> BindFramebuffer =
        (delegate* unmanaged<int, uint, void>)Find("glBindFramebuffer");
    public static readonly delegate* unmanaged<int, uint*, void> GenRenderbuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glGenRenderbuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteRenderbuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers");
    public static readonly delegate* unmanaged<int, uint, void> BindRenderbuffer =
        (delegate* unmanaged<int, uint, void>)Find("glBindRenderbuffer");
    /// <summary>
    /// The first int after the target is the number of samples; the largest allowed is what
    /// MaxSamples reports.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, void> RenderbufferStorageMultisample =
        (delegate* unmanaged<int, int, int, int, int, void>)Find("glRenderbufferStorageMultisample");
    public static readonly delegate* unmanaged<int, int, int, uint, void> FramebufferRenderbuffer =
        (delegate* unmanaged<int, int, int, uint, void>)Find("glFramebufferRenderbuffer");
    /// <summary>
    /// Attaches a whole level, with all its layers if it is an array; the next function attaches a
    /// single layer.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, uint, int, void> FramebufferTexture =
        (delegate* unmanaged<int, int, uint, int, void>)Find("glFramebufferTexture");
    public static readonly delegate* unmanaged<int, int, uint, int, int, void> FramebufferTextureLayer =
        (delegate* unmanaged<int, int, uint, int, int, void>)Find("glFramebufferTextureLayer");
    /// <summary>
    /// Takes the source corners, the target corners, the buffer bits and the filter. Depth and
    /// stencil allow only Nearest, and resolving a multisampled source needs rectangles of equal
    /// size.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> BlitFramebuffer =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Find("glBlitFramebuffer");
    /// <summary>
    /// A framebuffer with depth alone needs 0, meaning none, here and in ReadBuffer, or OpenGL 3.3
    /// can call it incomplete.
    /// </summary>
    public static readonly delegate* unmanaged<int, void> DrawBuffer = (delegate* unmanaged<int, void>)Find("glDrawBuffer");
    public static readonly delegate* unmanaged<int, void> ReadBuffer = (delegate* unmanaged<int, void>)Find("glReadBuffer");

    public static readonly delegate* unmanaged<int, uint> CreateShader = (delegate* unmanaged<int, uint>)Find("glCreateShader");
    /// <summary>
    /// Takes a count, that many strings and their lengths. Null lengths mean that each string ends
    /// with a zero, as those from Text do.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource =
        (delegate* unmanaged<uint, int, byte**, int*, void>)Find("glShaderSource");
    public static readonly delegate* unmanaged<uint, void> CompileShader = (delegate* unmanaged<uint, void>)Find("glCompileShader");
    public static readonly delegate* unmanaged<uint, int, int*, byte*, void> GetShaderInfoLog =
        (delegate* unmanaged<uint, int, int*, byte*, void>)Find("glGetShaderInfoLog");
    /// <summary>
    /// A shader still attached to a program is only marked, and goes when the program lets go of
    /// it.
    /// </summary>
    public static readonly delegate* unmanaged<uint, void> DeleteShader = (delegate* unmanaged<uint, void>)Find("glDeleteShader");
    public static readonly delegate* unmanaged<uint> CreateProgram = (delegate* unmanaged<uint>)Find("glCreateProgram");
    public static readonly delegate* unmanaged<uint, uint, void> AttachShader =
        (delegate* unmanaged<uint, uint, void>)Find("glAttachShader");
    public static readonly delegate* unmanaged<uint, void> LinkProgram = (delegate* unmanaged<uint, void>)Find("glLinkProgram");
    /// <summary>
    /// With LinkStatus it writes 0 on failure. A shader that did not compile makes the link fail
    /// too.
    /// </summary>
    public static readonly delegate* unmanaged<uint, int, int*, void> GetProgramiv =
        (delegate* unmanaged<uint, int, int*, void>)Find("glGetProgramiv");
    public static readonly delegate* unmanaged<uint, int, int*, byte*, void> GetProgramInfoLog =
        (delegate* unmanaged<uint, int, int*, byte*, void>)Find("glGetProgramInfoLog");
    public static readonly delegate* unmanaged<uint, void> UseProgram = (delegate* unmanaged<uint, void>)Find("glUseProgram");
    /// <summary>
    /// Gives -1 for a name that is not an active uniform, even one that was declared but never
    /// used. Setting location -1 is silently ignored.
    /// </summary>
    public static readonly delegate* unmanaged<uint, byte*, int> GetUniformLocation =
        (delegate* unmanaged<uint, byte*, int>)Find("glGetUniformLocation");
    /// <summary>
    /// The uniform calls write to the program that UseProgram chose last, and the program keeps the
    /// values.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, void> Uniform1i = (delegate* unmanaged<int, int, void>)Find("glUniform1i");
    /// <summary>
    /// The count is in vectors, not floats: 6 reads 24 floats from the pointer.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, Vector4*, void> Uniform4fv =
        (delegate* unmanaged<int, int, Vector4*, void>)Find("glUniform4fv");
}

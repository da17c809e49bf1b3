/*
 * Has the device prepare materials, so that shaders are compiled by the real OpenGL, and checks
 * what a shader tells about its properties. The first test asserts nothing itself: a shader that
 * fails has to show by an exception or by a line in the log.
 */
namespace Qel.Engine.Tests;

public class ShaderTests : Studio
{
    [Fact]
    public void Every_shader_compiles()
    {
        foreach (var name in Shader.Names)
            Device.Prepare(new Material(name));
        // Keywords change what is compiled, so the plain round above doesn't reach these. They are
        // set before Prepare, which has to see them.
        foreach (var (name, keywords) in (ReadOnlySpan<(string, string[])>)
        [
            ("Vexo/UI/Default", ["SATURATION_ON", "ALPHA_ON", "BLEND_MULTIPLY", "CLIP_ALPHA"]),
            ("Vexo/UI/Default", ["BLEND_BURN", "TEXTURE_COLOR_AS_ALPHA"]),
            ("Dasko/UI/MultiImage", ["_MODE_MASK"]),
            ("Dasko/UI/MultiImage", ["_MODE_DECAL"]),
            ("Dasko/UI/MultiImage", ["_MODE_DEBUG"]),
            ("UI/CustomMask", ["HAS_MaskTex"]),
            ("Toon", ["HAS_MainTex"]),
            ("Ground", ["HAS_ShadowMap"]),
            ("UI/CustomMask", ["HAS_MaskTex", "HAS_ParentMaskTex", "HAS_Parent2MaskTex"]),
        ])
        {
            var material = new Material(name);
            foreach (var keyword in keywords)
                material.SetKeyword(keyword, isOn: true);
            Device.Prepare(material);
        }
    }

    [Fact]
    public void Properties_are_known_with_their_first_values()
    {
        var shader = Shader.Find("Vexo/UI/Default");
        Assert.NotNull(shader);
        Assert.Equal(10, shader.Properties["_DstBlend"].Default.X);
        Assert.Equal(System.Numerics.Vector4.One, shader.Properties["_Color"].Default);
        // Has depends on the material's shader: the same name is known to one and not to the
        // other. An unknown shader still gives a material, only one without the property.
        Assert.True(new Material("Vexo/UI/AlphaMask").Has("_MaskTex"));
        Assert.False(new Material("Vexo/UI/Default").Has("_MaskTex"));
        Assert.False(new Material("Nowhere").Has("_Color"));
    }
}

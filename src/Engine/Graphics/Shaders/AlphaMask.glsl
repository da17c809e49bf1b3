// A picture that shows only where a second one, with places of its own, covers.
uniform sampler2D _MaskTex;

#ifndef VERTEX
void main()
{
    result = texture(_MainTex, uv) * tint * _Color;
    result.a *= texture(_MaskTex, uv1).a;
}
#endif

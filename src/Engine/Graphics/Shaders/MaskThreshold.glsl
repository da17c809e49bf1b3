// A surface that appears along a mask: above the threshold in the main colour, around it in the second one.
uniform vec4 joints[3];
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1.0);
uniform vec4 _SubColor = vec4(1.0);
uniform float _Thres = 0.0;
uniform float _SrcBlend = 5.0;
uniform float _DstBlend = 10.0;
uniform float _BlendOp = 0.0;

VARYING vec2 uv;

#ifdef VERTEX
void main()
{
    vec4 local = vec4(aPosition, 1.0);
    uv = aUv0;
    gl_Position = toScreen * vec4(dot(joints[0], local), dot(joints[1], local), dot(joints[2], local), 1.0);
}
#else
void main()
{
    vec4 mask = texture(_MainTex, uv);
    float above = mask.r - _Thres;
    result = mix(_SubColor, _Color, clamp(above * 12.0, 0.0, 1.0));
    result.a *= mask.a * clamp(above * 40.0 + 1.0, 0.0, 1.0);
}
#endif

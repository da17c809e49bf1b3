// Flat pictures in the scene: particles, lines, trails and marks.
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0); // scale and offset of the picture
uniform vec4 _Color = vec4(1.0);
uniform float _SrcBlend = 5.0;
uniform float _DstBlend = 10.0;
uniform float _BlendOp = 0.0;
uniform float _Width = 0.0;  // with AREA: seen up to so far from the middle along x
uniform float _Height = 0.0; // and along z

VARYING vec2 uv;
VARYING vec4 tint;
VARYING vec2 place;

#ifdef VERTEX
void main()
{
    uv = aUv0 * _MainTex_ST.xy + _MainTex_ST.zw;
    tint = aColor * _Color;
    place = aPosition.xz;
    gl_Position = toScreen * vec4(aPosition, 1.0);
}
#else
void main()
{
#ifdef AREA
    if (abs(place.x) > _Width || abs(place.y) > _Height)
        discard;
#endif
    result = texture(_MainTex, uv) * tint;
}
#endif

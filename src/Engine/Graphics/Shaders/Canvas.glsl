// Canvas graphics: a picture times the corner's colour, plus the colour that the corner's normal holds.
uniform mat4 world;
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1.0);
uniform vec4 _Emission = vec4(0.0);
uniform float _SaturationStrength = 0.0; // 1 is grey
uniform vec4 _ClipRange = vec4(0.0);     // soft mask: offset and factor that take a place on the canvas to -1..1
uniform vec4 _ClipArgs = vec4(1.0);      // soft mask: sharpness of its edges
uniform float _SrcBlend = 5.0;
uniform float _DstBlend = 10.0;
uniform float _BlendOp = 0.0;

VARYING vec2 uv;
VARYING vec4 tint;
VARYING vec3 extra;
VARYING vec2 place;

#ifdef VERTEX
void main()
{
    uv = aUv0;
    tint = aColor * _Color;
    extra = aNormal;
    place = aPosition.xy * _ClipRange.zw + _ClipRange.xy;
    gl_Position = toScreen * (world * vec4(aPosition, 1.0));
}
#else
void main()
{
    vec4 color = texture(_MainTex, uv);
#ifdef TEXTURE_COLOR_AS_ALPHA
    color = vec4(1.0, 1.0, 1.0, color.r);
#endif
    color *= tint;
    color.rgb += extra + _Emission.rgb;
#ifdef SATURATION_ON
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), _SaturationStrength);
#endif
#ifdef SOFT_MASK
    vec2 edge = clamp((1.0 - abs(place)) * _ClipArgs.xy, 0.0, 1.0);
    color.a *= edge.x * edge.y;
#endif
#ifdef CLIP_ALPHA
    if (color.a < 0.001)
        discard;
#endif
#ifdef BLEND_MULTIPLY
    color.rgb = mix(vec3(1.0), color.rgb, color.a);
#endif
#ifdef BLEND_BURN
    color.rgb = (1.0 - color.rgb) * color.a;
    color.a = 1.0;
#endif
    result = color;
}
#endif

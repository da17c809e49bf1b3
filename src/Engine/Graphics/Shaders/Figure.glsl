// Solid things in two-tone light, with an ink line around them and a shadow on the ground. Each corner is carried by
// one joint; three rows of numbers stand for a joint's place. With INSTANCED, one draw shows the thing many times: then
// each instance has rows of its own.
uniform vec4 joints[192];
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0); // scale and offset of the picture
uniform vec4 _BaseColor = vec4(1.0);
uniform vec4 _AddColor = vec4(0.0);
uniform vec4 _TeamColor = vec4(1.0);
uniform vec4 _InkColor = vec4(0.20, 0.11, 0.30, 1.0);
uniform float _InkWidth = 0.034;
uniform vec4 _ToLight = vec4(-0.42, 0.75, -0.51, 0.0);
uniform vec4 _ShadowColor = vec4(0.16, 0.12, 0.36, 0.30);
uniform vec4 _ShadowWay = vec4(0.45, -0.40, 0.0, 0.0); // along the ground, for each unit of height

#ifdef TOON
#ifdef INSTANCED
flat VARYING vec4 glow; // colour to add, how solid it is
#else
#define glow vec4(_AddColor.rgb, _BaseColor.a)
#endif
VARYING vec4 tint;   // colour, shine
VARYING vec4 normal; // normal, own light
#endif
#ifdef HAS_MainTex
VARYING vec2 uv;
#endif

#ifdef VERTEX
#ifdef INSTANCED
layout(std140) uniform Instances { vec4 instances[1024]; }; // of each one its colour, the colour to add, and its joints
uniform int rows; // of one instance
#endif

vec3 carry(vec4 x, vec4 y, vec4 z, vec4 place)
{
    return vec3(dot(x, place), dot(y, place), dot(z, place));
}

void main()
{
#ifdef INSTANCED
    int own = gl_InstanceID * rows, first = own + 2 + int(aJoint) * 3;
    vec4 x = instances[first], y = instances[first + 1], z = instances[first + 2];
#else
    int first = int(aJoint) * 3;
    vec4 x = joints[first], y = joints[first + 1], z = joints[first + 2];
#endif
    vec3 position = carry(x, y, z, vec4(aPosition, 1.0));
#ifdef SHADOW
    gl_Position = toScreen * vec4(position.xz + position.y * _ShadowWay.xy, 0.02, 1.0).xzyw;
#else
    vec3 way = carry(x, y, z, vec4(aNormal, 0.0));
#endif
#ifdef SILHOUETTE
    gl_Position = toScreen * vec4(position, 1.0);
#endif
#ifdef INK
    gl_Position = toScreen * vec4(position + way * _InkWidth, 1.0);
#endif
#ifdef TOON
    gl_Position = toScreen * vec4(position, 1.0);
    int surface = int(aColor.a * 255.0 + 0.5);
    vec3 color = (surface & 8) != 0 ? aColor.rgb * _TeamColor.rgb : aColor.rgb;
#ifdef INSTANCED
    color *= instances[own].rgb;
    glow = vec4(instances[own + 1].rgb, instances[own].a * _BaseColor.a);
#endif
    tint = vec4(color, (surface & 1) != 0 ? 1.0 : 0.0);
    normal = vec4(way, (surface & 2) != 0 ? 1.0 : 0.0);
#endif
#ifdef HAS_MainTex
    uv = aUv0 * _MainTex_ST.xy + _MainTex_ST.zw;
#endif
}
#else
void main()
{
#if defined(SHADOW) || defined(SILHOUETTE)
    result = _ShadowColor;
#endif
#ifdef INK
    result = vec4(_InkColor.rgb, 1.0);
#endif
#ifdef TOON
    vec3 n = normalize(normal.xyz);
    float lit = clamp(dot(n, _ToLight.xyz) * 9.0 + 0.6, 0.0, 1.0);
    float spark = clamp((dot(n, normalize(_ToLight.xyz + toViewer.xyz)) - 0.955) * 60.0, 0.0, 1.0) * tint.a;
    float rim = clamp((0.42 - dot(n, toViewer.xyz)) * 6.0, 0.0, 1.0) * clamp(n.y + 0.2, 0.0, 1.0);
    vec3 light = mix(vec3(0.68, 0.58, 0.82), vec3(0.98, 0.96, 0.95) + 0.08 * n.y, lit);
    vec3 color = tint.rgb * _BaseColor.rgb;
#ifdef HAS_MainTex
    color *= texture(_MainTex, uv).rgb;
#endif
    color = color * mix(light, vec3(1.05), normal.w)
        + 0.55 * spark + vec3(0.20, 0.22, 0.26) * rim * (1.0 - normal.w)
        + min(glow.rgb, 0.5); // whoever flashes white keeps his face
#ifdef MONO
    color = vec3(dot(color, vec3(0.299, 0.587, 0.114)));
#endif
#ifdef CLEAR
    result = vec4(color, glow.a);
#else
    result = vec4(color, 1.0); // whatever alpha the colours have been given
#endif
#endif
}
#endif

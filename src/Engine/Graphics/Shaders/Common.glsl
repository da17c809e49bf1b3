// Stands before every shader. Properties are uniforms of the types float, vec4, mat4 and sampler2D that begin with
// an underscore and a capital; materials set them by name, and their initial values hold where a material sets none.
// Where a material sets a texture such as _ShadowMap, HAS_ShadowMap is defined.
uniform mat4 toScreen;  // from the world to the picture
uniform vec4 toViewer;  // way from the scene to the camera
uniform vec4 time;      // seconds, scaled seconds

#ifdef VERTEX
#define VARYING out
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec3 aNormal;
layout(location = 2) in vec4 aTangent;
layout(location = 3) in vec4 aColor;
layout(location = 4) in vec2 aUv0;
layout(location = 5) in vec2 aUv1;
layout(location = 6) in vec2 aUv2;
layout(location = 7) in vec2 aUv3;
layout(location = 8) in uint aJoint;
#else
#define VARYING in
out vec4 result;
#endif
